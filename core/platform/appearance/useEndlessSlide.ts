import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

/**
 * The style of an `Animated.View` that slides left without end. The view holds two copies of its content, each `lap`
 * wide. It rests while `lap` is 0.
 */
export function useEndlessSlide(lap: number, pointsPerSecond: number): Animated.WithAnimatedValue<ViewStyle> {
  const [translateX] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (lap === 0) return;
    translateX.setValue(0);
    const loop = Animated.loop(
      Animated.timing(translateX, {
        toValue: -lap,
        duration: (lap / pointsPerSecond) * 1000,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: true,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [lap, pointsPerSecond, translateX]);

  return { transform: [{ translateX }] };
}
