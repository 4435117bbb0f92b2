import { type Animated, Dimensions } from 'react-native';

const between = (progress: Animated.Value, from: number, to: number) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

/** The panel's style while it opens or closes, for a progress from 0 (away) to 1 (in place). */
export const MOTIONS = {
  none: () => null,
  fade: (progress: Animated.Value) => ({ opacity: progress }),
  pop: (progress: Animated.Value) => ({
    opacity: progress,
    transform: [{ scale: between(progress, 0.94, 1) }],
  }),
  slide: (progress: Animated.Value) => ({
    transform: [{ translateY: between(progress, Dimensions.get('window').height, 0) }],
  }),
  drawer: (progress: Animated.Value) => ({
    transform: [{ translateX: between(progress, Dimensions.get('window').width, 0) }],
  }),
};

export type Motion = keyof typeof MOTIONS;
