import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';
import { hasNativeDriver } from '#/core/constants/theme';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';

const TURN_EVERY_MS = 3000;
const GLIDE_MS = 380;
const DRAG_SLOP = 8;
/** A drag turns the page if it covers this share of the page, or ends at this speed. */
const TURN_SHARE = 0.25;
const TURN_SPEED = 0.3;

/** `page` never wraps: it keeps counting in both directions. `offset` follows it, in pages. */
export function useCarousel(count: number, size: number) {
  const [page, setPage] = useState(0);
  const [isDragged, setDragged] = useState(false);
  const [offset] = useState(() => new Animated.Value(0));
  const turnsByItself = useScreenFocused() && count > 1 && !isDragged;

  const turnTo = (next: number) => {
    setPage(next);
    Animated.timing(offset, {
      toValue: next,
      duration: GLIDE_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    }).start();
  };

  const turnOn = useEffectEvent(() => turnTo(page + 1));
  useEffect(() => {
    if (!turnsByItself) return;
    const timer = setInterval(() => turnOn(), TURN_EVERY_MS);
    return () => clearInterval(timer);
  }, [turnsByItself]);
  useEffect(() => () => offset.stopAnimation(), [offset]);

  const follow = useStableCallback((dx: number) =>
    offset.setValue(page - Math.max(-1, Math.min(1, dx / size))),
  );
  const letGo = useStableCallback((dx: number, vx: number) => {
    const turns = Math.abs(dx) > size * TURN_SHARE || Math.abs(vx) > TURN_SPEED;
    setDragged(false);
    turnTo(turns ? page - Math.sign(dx) : page);
  });

  const [drag] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > Math.max(DRAG_SLOP, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setDragged(true),
      onPanResponderMove: (_, { dx }) => follow(dx),
      onPanResponderRelease: (_, { dx, vx }) => letGo(dx, vx),
      onPanResponderTerminate: () => letGo(0, 0),
    }),
  );

  return { page, offset, isDragged, dragHandlers: drag.panHandlers };
}
