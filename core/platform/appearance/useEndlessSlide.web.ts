import { StyleSheet, type ViewStyle } from 'react-native';

/** A CSS animation. `Animated` has no native driver in a browser, and would render on every frame. */
export function useEndlessSlide(lap: number, pointsPerSecond: number) {
  return lap > 0 && [styles.sliding, { animationDuration: `${lap / pointsPerSecond}s` }];
}

const styles = StyleSheet.create({
  sliding: {
    animationKeyframes: [{ from: { transform: 'translateX(0)' }, to: { transform: 'translateX(-50%)' } }],
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
