/*
 * Gives a tab strip a transparent background, a larger theme-coloured label for the chosen tab and
 * a short gradient bar under it. It keeps no state and passes the tabs, value and callback
 * straight on.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { CommonTitleGrayColor, CommonTransparent, ThemeColor } from '#/core/constants/colors';
import { fontSize, goodsGradient, radius } from '#/core/constants/theme';
import { TabStrip, type TabStripProps } from './TabStrip';

/** The tabs above a list of records. `onChange` is also called for a press on the chosen tab. */
export function RecordTabs<Key extends string | number>({ style, ...strip }: TabStripProps<Key>) {
  // The caller's props come last, so its own `textStyle` or `indicator` replaces the one set here.
  // Its `style` is merged over the strip's instead.
  return (
    <TabStrip
      textStyle={styles.text}
      selectedTextStyle={styles.selected}
      indicator={
        <LinearGradient
          colors={goodsGradient}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={styles.indicator}
        />
      }
      style={[styles.strip, style]}
      {...strip}
    />
  );
}

const styles = StyleSheet.create({
  strip: { backgroundColor: CommonTransparent },
  text: { color: CommonTitleGrayColor },
  selected: { fontSize: fontSize.title, color: ThemeColor },
  indicator: { position: 'absolute', bottom: 4, width: 20, height: 3, borderRadius: radius.pill },
});
