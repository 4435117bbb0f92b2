/*
 * Draws a centred line of text that can be pressed, using one label for both the touch target and
 * the visible words.
 */
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

/** A plain text link under the primary button. */
export function TextLink({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Touchable label={label} onPress={onPress} style={styles.link}>
      <Text style={styles.text}>{label}</Text>
    </Touchable>
  );
}

/**
 * The vertical padding belongs to the touchable, which makes the press area taller than the text.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'center', marginTop: space.sm, paddingVertical: space.md },
  text: { fontSize: fontSize.body, color: CommonSubTitleGrayColor },
});
