/*
 * Wraps a scroll view in a frame and draws a disc that follows a pull. `watchPull` reports the
 * dragged distance, which becomes `travel`, and that moves the disc and turns its arrow. On
 * release the disc goes back, and a long enough pull calls `onRefresh`. After that the parent's
 * `refreshing` flag holds the disc in place with a spinner.
 */
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius, shadow } from '#/core/constants/theme';
import { usePressGuard } from '#/core/navigation/usePressGuard';
import { watchPull } from '#/core/platform/gestures/pullGesture.web';
import type { PullToRefreshProps } from './PullToRefresh';
import { Spinner } from './Spinner';

const DISC = 36;
/** How far the disc must move to ask for a refresh. It moves half as far as the finger. */
const TRIGGER = 52;
const FURTHEST = 84;

/**
 * A drag of 104 moves the disc 52, just enough for a refresh. From a drag of 168 on, the disc
 * stays at 84.
 */
const travelOf = (dragged: number) => Math.min(dragged / 2, FURTHEST);

/** The `refreshControl` of any scroll view or list, pulled with a finger or a mouse. */
export function PullToRefresh({ refreshing, onRefresh, enabled = true, children }: PullToRefreshProps) {
  const frame = useRef<View>(null);
  const [travel, setTravel] = useState(0);
  const mayPress = usePressGuard();

  // As an effect event, this reads the latest `refreshing` and `onRefresh`, so the effect below
  // need not watch the element again when they change.
  const release = useEffectEvent((dragged: number) => {
    setTravel(0);
    if (travelOf(dragged) >= TRIGGER && !refreshing && mayPress()) onRefresh();
  });

  useEffect(() => {
    const element: unknown = frame.current;
    if (!enabled || !(element instanceof HTMLElement)) return;
    return watchPull(element, {
      onPull: (dragged) => setTravel(travelOf(dragged)),
      onRelease: (dragged) => release(dragged),
    });
  }, [enabled]);

  const translateY = refreshing ? TRIGGER : travel;
  // The fourth power saves the turn for the end: at half the trigger the arrow has turned about 11
  // degrees, at the trigger 180.
  const turn = { transform: [{ rotate: `${Math.min(travel / TRIGGER, 1) ** 4 * 180}deg` }] };

  return (
    <View ref={frame} style={styles.frame}>
      {children}
      {translateY > 0 && (
        <View style={[styles.disc, { transform: [{ translateY }] }]}>
          {refreshing ? (
            <Spinner />
          ) : (
            <View style={turn}>
              <ArrowDown size={18} color={ThemeColor} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The disc rests just above the frame, whose hidden overflow clips it. At a travel of 52, its top
 * edge lies 16 below the frame's top.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  disc: {
    position: 'absolute',
    top: -DISC,
    width: DISC,
    height: DISC,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
    pointerEvents: 'none',
  },
});
