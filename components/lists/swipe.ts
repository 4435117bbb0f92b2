import { Animated, PanResponder } from 'react-native';
import { hasNativeDriver } from '#/core/constants/theme';

const SLOP = 8;
/** A released row opens or closes by where it would be this much later, so that a flick is enough. */
const FLICK_MS = 120;
/** After this part of the way, a released row opens or closes by itself. */
const TURNING_POINT = 0.3;

/** Whether a row stays open if it is released at `offset`. */
export function restsOpen(offset: number, width: number, wasOpen: boolean) {
  return -offset / width > (wasOpen ? 1 - TURNING_POINT : TURNING_POINT);
}

let closeOpenRow: (() => void) | undefined;

/** The gesture of a row whose actions are `width` wide. */
export function createSwipe(width: number, onMovedChange: (isMoved: boolean) => void) {
  const offset = new Animated.Value(0);
  let rest = 0;

  function settle(at: number) {
    rest = at;
    Animated.timing(offset, { toValue: at, duration: 160, useNativeDriver: hasNativeDriver }).start();
    onMovedChange(at !== 0);
  }

  const close = () => settle(0);

  function takeTurn() {
    if (closeOpenRow !== close) closeOpenRow?.();
    closeOpenRow = close;
    onMovedChange(true);
  }

  function open() {
    takeTurn();
    settle(-width);
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
      width > 0 && Math.abs(dx) > SLOP && Math.abs(dx) > 2 * Math.abs(dy) && (dx < 0 || rest < 0),
    onPanResponderGrant: takeTurn,
    onPanResponderMove: (_event, { dx }) => offset.setValue(Math.min(Math.max(rest + dx, -width), 0)),
    onPanResponderRelease: (_event, { dx, vx }) =>
      settle(restsOpen(rest + dx + vx * FLICK_MS, width, rest < 0) ? -width : 0),
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: close,
  });

  function dispose() {
    if (closeOpenRow === close) closeOpenRow = undefined;
    offset.stopAnimation();
  }

  return { offset, handlers: panHandlers, open, close, dispose };
}
