import Bell from 'lucide-react-native/icons/bell';
import Trash from 'lucide-react-native/icons/trash-2';
import { StyleSheet, Text, View } from 'react-native';
import { GradientIcon } from '#/components/art/GradientIcon';
import { IconButton } from '#/components/controls/IconButton';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { SiteMessage } from '#/core/api/thirdbind/siteMessages';
import {
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
} from '#/core/constants/colors';
import { fontSize, primaryGradient, radius, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { withoutTags } from '#/core/text/html';

interface SiteMessageCardProps {
  message: SiteMessage;
  onDelete: (message: SiteMessage) => Promise<unknown>;
}

export function SiteMessageCard({ message, onDelete }: SiteMessageCardProps) {
  const remove = useSubmitLock(() => onDelete(message));
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <GradientIcon icon={Bell} colors={primaryGradient} style={styles.icon} />
        <Text style={styles.title}>系统消息</Text>
        <Text style={CommonStyle.text12LightStyle}>{message.CreateTime}</Text>
        <IconButton
          label="删除"
          icon={Trash}
          size={16}
          box={36}
          color={CommonLightGrayColor}
          onPress={remove}
        />
      </View>
      <Text style={styles.text}>{withoutTags(message.MsgInfo ?? '')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 10,
    marginHorizontal: space.md,
    paddingTop: space.xs,
    paddingBottom: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.md, paddingRight: space.xxs },
  icon: { width: 22, height: 22, borderRadius: 7 },
  title: {
    flex: 1,
    marginLeft: space.sm,
    fontSize: fontSize.body,
    fontWeight: '600',
    color: CommonTitleGrayColor,
  },
  text: {
    marginTop: space.xxs,
    marginHorizontal: space.md,
    fontSize: fontSize.body,
    lineHeight: 21,
    color: CommonSubTitleGrayColor,
  },
});
