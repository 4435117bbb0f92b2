import { StyleSheet, Text, View } from 'react-native';
import { CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';

/** What to know before an order action that cannot be taken back. */
export function TipBox({ heading, lines }: { heading: string; lines: string[] }) {
  return (
    <View style={styles.box}>
      <Text style={[styles.line, styles.heading]}>{heading}</Text>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.xxs, padding: space.md, borderRadius: radius.md, backgroundColor: themeTint },
  heading: { fontWeight: '600', color: ThemeColor },
  line: { fontSize: fontSize.caption, lineHeight: 18, color: CommonSubTitleGrayColor },
});
