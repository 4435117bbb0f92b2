import UserRound from 'lucide-react-native/icons/user-round';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonLightGrayColor, CommonLineColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';

interface PartyProps {
  avatar: string | undefined;
  name: string | undefined;
  /** The share of good ratings, with or without its "%". Undefined while it is not known. */
  praise: string | number | undefined;
  /** Stands at the right of the name. */
  children?: ReactNode;
}

/** Someone who is rated or tipped. */
export function Party({ avatar, name, praise, children }: PartyProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <Picture uri={avatar} fallback={<UserRound size={26} color={CommonCCCCCC} />} style={styles.avatar} />
      <View style={styles.texts}>
        <View style={CommonStyle.viewRowStart}>
          <Text style={[CommonStyle.text15DefaultBoldStyle, styles.name]}>{name}</Text>
          {children}
        </View>
        <Text numberOfLines={1} style={styles.praise}>
          好评率
          {praise !== undefined && (
            <Text style={styles.share}>{`${saveNumber(String(praise).replace('%', ''), 1)}%`}</Text>
          )}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { columnGap: space.sm },
  avatar: { width: 50, height: 50, borderRadius: radius.pill, backgroundColor: CommonLineColor },
  texts: { flex: 1 },
  name: { flex: 1, marginBottom: space.xs, lineHeight: 20 },
  praise: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  share: { color: ThemeColor },
});
