import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CountBadge } from '#/components/layout/CountBadge';
import { Picture } from '#/components/picture/Picture';
import {
  CommonLightGrayColor,
  CommonLineColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';

export interface ConversationRowProps {
  picture: string | null | undefined;
  unread: number | undefined;
  title: string | undefined;
  /** Shown between the title and the preview, in the theme colour. */
  subtitle?: string;
  /** The last message. Style its texts with `rowStyles.note`. */
  preview: ReactNode;
  /** Shown below the preview. */
  price?: ReactNode;
  /** Right of the title, above the time. */
  status?: ReactNode;
  time: string | undefined;
  onPress: Work;
}

/** The row of one conversation, in every list of conversations. */
export function ConversationRow({
  picture,
  unread = 0,
  title,
  subtitle,
  preview,
  price,
  status,
  time,
  onPress,
}: ConversationRowProps) {
  // Ignore a second tap while the first is running, since some chats open only after a request. Otherwise two screens
  // would open, each with its own hub client.
  const open = useSubmitLock(onPress);
  return (
    <Touchable labelledByContent feedback="highlight" onPress={open} style={rowStyles.row}>
      <View>
        <Picture uri={picture} style={rowStyles.picture} />
        <CountBadge count={unread} max={99} size={18} style={styles.badge} />
      </View>
      <View style={rowStyles.lines}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[rowStyles.title, styles.wide]}>
            {title}
          </Text>
          {status}
        </View>
        {Boolean(subtitle) && (
          <Text numberOfLines={1} style={[rowStyles.note, styles.subtitle]}>
            {subtitle}
          </Text>
        )}
        <View style={styles.line}>
          <View style={styles.wide}>{preview}</View>
          <Text style={styles.time}>{time}</Text>
        </View>
        {price}
      </View>
    </Touchable>
  );
}

/**
 * Overlaps the row above, so that it adds no height. FlashList ignores growth of one pixel, so a row added later would
 * cover the line.
 */
export const RowSeparator = () => (
  <CommonSeparator leftMargin={70} topMargin={-1} height={1} color={CommonLineColor} />
);

/** Also used by the other rows in conversation lists. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 80,
    paddingHorizontal: space.md,
    backgroundColor: CommonWhite,
  },
  picture: { width: 50, height: 50, borderRadius: 14 },
  lines: { flex: 1, gap: space.xxs, marginLeft: space.xxs },
  title: { fontSize: fontSize.label, lineHeight: 21, fontWeight: '500', color: CommonTitleGrayColor },
  note: { fontSize: fontSize.caption, lineHeight: 17, color: CommonLightGrayColor },
});

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -5, right: -5 },
  subtitle: { color: ThemeColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  wide: { flex: 1 },
  time: { fontSize: 11, lineHeight: 16, color: CommonLightGrayColor },
});
