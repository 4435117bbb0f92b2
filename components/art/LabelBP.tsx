/*
 * Draws a gold gradient label with a ticked shield before the text, scaled from the caller's
 * `width` and `height`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const GOLD = ['#FFE9BF', '#F7C873'] as const;
const BROWN = '#6B3A05';

/** The gold label of goods that are compensated if the account is taken back. */
export function LabelBP({ width, height }: { width: number; height: number }) {
  // The text and the shield follow the height alone: at 16, the text is 12 high in a line of 16,
  // and the shield is 12 by 13. The width has to leave room for the shield, the gap of 2 and four
  // full-width characters, here about 62. A height of 4 or less leaves nothing to draw.
  const type = { fontSize: height - 4, lineHeight: height };
  return (
    <LinearGradient
      colors={GOLD}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.label, { width, height }]}
    >
      <Svg aria-hidden width={height - 4} height={height - 3} viewBox="0 0 10 11">
        <Path d="M5 0 10 1.8V5.5C10 8.2 7.8 10.1 5 11 2.2 10.1 0 8.2 0 5.5V1.8Z" fill={BROWN} />
        <Path
          d="m2.8 5.4 1.6 1.6 2.9-3"
          fill="none"
          stroke={GOLD[0]}
          strokeWidth={1.2}
          strokeLinecap="round"
        />
      </Svg>
      <Text style={[styles.text, type]}>找回包赔</Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, borderRadius: 3 },
  text: { fontWeight: '700', color: BROWN },
});
