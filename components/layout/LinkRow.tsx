import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonFF3636, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';

interface LinkRowProps {
  /** A text, which wraps unless `titleLines` cuts it. */
  title: ReactNode;
  titleLines?: number;
  /** A grey line under the title. */
  note?: string;
  /** The grey text before the arrow. */
  value?: string;
  valueLines?: number;
  /** Follows the value, such as a picture. */
  trailing?: ReactNode;
  /** A red dot after the value: something here is waiting for the user. */
  isDue?: boolean;
  /** False for a row that does something, but opens nothing. */
  hasArrow?: boolean;
  leading?: ReactNode;
  /**
   * Without it, the row only shows its texts and has no arrow. While a press is running, this row ignores others. The
   * rows beside it don't, since they may ask another service.
   */
  onPress?: Work;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A row that leads somewhere: to a screen, or to a sheet that changes its value. */
export function LinkRow({
  title,
  titleLines,
  note,
  value,
  valueLines = 1,
  trailing,
  isDue = false,
  hasArrow = true,
  leading,
  onPress,
  titleStyle,
  valueStyle,
  style,
}: LinkRowProps) {
  const press = useSubmitLock((isStillThere) => onPress?.(isStillThere));
  const place = value ? styles.title : styles.loneTitle;
  const heading = (
    <Text
      numberOfLines={titleLines}
      style={[CommonStyle.text14DefaultStyle, note === undefined && place, titleStyle]}
    >
      {title}
    </Text>
  );

  const rowStyle = [CommonStyle.viewRow, styles.row, style];
  const content = (
    <>
      {leading}
      {note === undefined ? (
        heading
      ) : (
        <View style={[styles.lines, place]}>
          {heading}
          <Text numberOfLines={1} style={CommonStyle.text12LightStyle}>
            {note}
          </Text>
        </View>
      )}
      {value ? (
        <Text
          numberOfLines={valueLines}
          style={[
            CommonStyle.text14LightStyle,
            styles.value,
            hasArrow && onPress && styles.beforeArrow,
            valueStyle,
          ]}
        >
          {value}
        </Text>
      ) : null}
      {trailing}
      {isDue && <View style={styles.dot} />}
      {onPress && hasArrow && <ChevronRight size={16} color={CommonCCCCCC} />}
    </>
  );
  if (!onPress) return <View style={rowStyle}>{content}</View>;
  return (
    <Touchable labelledByContent feedback="highlight" onPress={press} style={rowStyle}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, gap: space.sm, paddingHorizontal: space.md, backgroundColor: CommonWhite },
  lines: { gap: 6 },
  title: { flexShrink: 1 },
  loneTitle: { flex: 1 },
  value: { flex: 1, minWidth: '35%', textAlign: 'right' },
  beforeArrow: { marginRight: -space.xs },
  dot: {
    marginLeft: space.xs,
    width: 6,
    height: 6,
    borderRadius: radius.pill,
    backgroundColor: CommonFF3636,
  },
});
