import { StyleSheet, Text } from 'react-native';
import { ThemeColor } from '#/core/constants/colors';
import { splitAt } from './sheetRules';

/** Place it inside a `Text`: only the matches have a style of their own. */
export function HighlightText({ text, highlight = '' }: { text: string; highlight?: string }) {
  const pieces = splitAt(text, highlight).map((piece, position) => ({ piece, position }));
  return pieces.map(({ piece, position }) =>
    position % 2 === 0 ? (
      piece
    ) : (
      <Text key={position} style={styles.match}>
        {piece}
      </Text>
    ),
  );
}

const styles = StyleSheet.create({
  match: { fontWeight: 'bold', color: ThemeColor },
});
