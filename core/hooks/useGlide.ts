import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '#/core/constants/theme';

/** An animated value that starts at `target` and eases to each later one. For transforms and opacity. */
export function useGlide(target: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(target));
  const heading = useRef(target);

  useEffect(() => {
    if (heading.current === target) return;
    heading.current = target;
    Animated.timing(value, {
      toValue: target,
      duration: 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [value, target]);

  return value;
}
