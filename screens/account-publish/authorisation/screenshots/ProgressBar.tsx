import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CommonPlateGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const MARGINS = 30;
const BUBBLE_WIDTH = 24;
/** The bubble follows the end of the bar, but stays on the screen. */
const BUBBLE_SHIFT = -5;
const BUBBLE_EDGE = 42;

/** How far the authorisation has come, in per cent, with a bubble that says so. */
export function ProgressBar({ percent }: { percent: number }) {
  const { width } = useWindowDimensions();
  const filled = (percent / 100) * (width - MARGINS);
  const value = Math.ceil(percent);
  return (
    <View
      role="progressbar"
      accessible
      aria-label="授权进度"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      style={[styles.box, { width: width - MARGINS }]}
    >
      <View style={[styles.bubble, { left: Math.min(filled + BUBBLE_SHIFT, width - BUBBLE_EDGE) }]}>
        <Text style={styles.value}>{`${value}%`}</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: filled }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', gap: space.xs },
  bubble: {
    width: BUBBLE_WIDTH,
    paddingVertical: space.xxs,
    borderRadius: radius.sm,
    backgroundColor: ThemeColor,
  },
  value: { fontSize: fontSize.tiny, color: CommonWhite, textAlign: 'center' },
  track: { height: 8, borderRadius: radius.pill, backgroundColor: CommonPlateGrayColor, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: radius.pill, backgroundColor: ThemeColor },
});
