/*
 * Draws a short text as a tinted chip that shrinks with its row and cuts off what doesn't fit.
 */
import { StyleSheet, Text } from 'react-native';
import { radius } from '#/core/constants/theme';

/** A goods item's attributes on one line; nothing without a text. */
export function AttributeChip({ text }: { text: string | undefined }) {
  // An empty string counts as no text, so no empty coloured box is left.
  if (!text) return null;
  return (
    <Text numberOfLines={1} style={styles.chip}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    maxWidth: '100%',
    paddingHorizontal: 5,
    borderRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: '#FBF4EA',
    fontSize: 11,
    lineHeight: 18,
    color: '#96622E',
  },
});
