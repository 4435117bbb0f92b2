import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { DefaultAvatar } from '#/components/user/DefaultAvatar';
import { LevelBadge } from '#/components/user/LevelBadge';
import { CommonCCCCCC, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { Account } from './account';

const AVATAR = 56;

interface IdentityCardProps {
  account: Account;
  onPress(): void;
}

export function IdentityCard({ account: { avatar, name = '', level }, onPress }: IdentityCardProps) {
  return (
    <Card flush>
      <Touchable
        label={`个人资料 ${name}`.trim()}
        feedback="highlight"
        onPress={onPress}
        style={[CommonStyle.viewRow, styles.row]}
      >
        <Picture uri={avatar} fallback={<DefaultAvatar size={AVATAR} />} style={styles.avatar} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {level !== undefined && <LevelBadge level={level} />}
        </View>
        <ChevronRight size={18} color={CommonCCCCCC} />
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.md, padding: space.lg },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: {
    maxWidth: '100%',
    fontSize: fontSize.heading,
    lineHeight: 25,
    fontWeight: '700',
    color: CommonTitleGrayColor,
  },
});
