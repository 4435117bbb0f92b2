import { use, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { topInWindow } from '#/core/platform/topInWindow';
import { PageMoves } from './pageMoves';

/** Pictures are drawn up to this many screen heights above and below the visible part. */
const REACH = 2;

/**
 * Tells which rows of a list are near enough to draw their picture. All rows must be equally high. Spread `frame` on
 * the list's view.
 */
export function useRowsInReach(rowHeight: number) {
  const moves = use(PageMoves);
  const { height } = useWindowDimensions();
  const ref = useRef<View>(null);
  // In whole screens, so that the list redraws only once for each screen scrolled.
  const [screensAbove, setScreensAbove] = useState<number>();

  const measure = useStableCallback(() => {
    if (ref.current) topInWindow(ref.current, (top) => setScreensAbove(Math.floor(-top / height)));
  });
  useEffect(() => moves.on('moved', measure), [moves, measure]);

  function isInReach(row: number) {
    if (screensAbove === undefined) return false;
    const [top, bottom] = [row * rowHeight, (row + 1) * rowHeight];
    return bottom > (screensAbove - REACH) * height && top < (screensAbove + 2 + REACH) * height;
  }

  return { frame: { ref, onLayout: measure }, isInReach };
}
