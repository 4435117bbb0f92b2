import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import type { Change } from './changes';

interface PlainRowProps {
  figure: Change;
  remark: string | undefined;
  /** The remark wraps without it. */
  remarkLines?: number;
  /** Under the figure. */
  note: string | undefined;
  time: string | undefined;
}

/** A row of frozen money, points or growth: nothing in it can be pressed. */
export function PlainRow({ figure, remark, remarkLines, note, time }: PlainRowProps) {
  return (
    <View style={styles.lines}>
      <View style={[CommonStyle.viewRowBetween, styles.line]}>
        <Text style={[priceFont, styles.figure, { color: figure.color }]}>{figure.text}</Text>
        <Text numberOfLines={remarkLines} style={[CommonStyle.text14DefaultStyle, styles.remark]}>
          {remark}
        </Text>
      </View>
      <View style={[CommonStyle.viewRowBetween, styles.line]}>
        <Text style={CommonStyle.text12LightStyle}>{note}</Text>
        <Text style={CommonStyle.text12LightStyle}>{time}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 6, paddingHorizontal: space.md, paddingVertical: 14 },
  line: { gap: space.lg },
  figure: { fontSize: fontSize.heading },
  remark: { flex: 1, textAlign: 'right' },
});
