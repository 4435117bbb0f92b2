/*
 * Provides two sets of props for the look of a tab strip, under the names that the strip takes.
 * Both share the background, the text colours and the size of the bar. The second is lower, sets
 * the chosen label in bold and fills the bar with a gradient.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CommonF7F8FC, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, primaryGradient, radius } from '#/core/constants/theme';

/**
 * Must stay above the two looks, which read it while the module loads. `low` overrides the strip's
 * usual height of 44, since `TabStrip` applies the passed style last.
 */
const styles = StyleSheet.create({
  strip: { backgroundColor: CommonF7F8FC },
  low: { height: 40 },
  text: { color: CommonTitleGrayColor },
  selected: { fontSize: fontSize.title, fontWeight: '500', color: ThemeColor },
  bold: { fontWeight: 'bold' },
  indicator: {
    position: 'absolute',
    bottom: 2,
    width: 24,
    height: 3,
    borderRadius: radius.pill,
    backgroundColor: ThemeColor,
  },
});

/** For tabs that each have a page of their own. */
export const TABBED_LOOK = {
  style: styles.strip,
  textStyle: styles.text,
  selectedTextStyle: styles.selected,
  indicator: <View style={styles.indicator} />,
};

/** For tabs above one list, which loads again for the chosen tab. */
export const SINGLE_SCREEN_LOOK = {
  style: [styles.strip, styles.low],
  textStyle: styles.text,
  selectedTextStyle: [styles.selected, styles.bold],
  indicator: (
    <LinearGradient
      colors={primaryGradient}
      end={{ x: 1, y: 0 }}
      start={{ x: 0, y: 0 }}
      style={styles.indicator}
    />
  ),
};
