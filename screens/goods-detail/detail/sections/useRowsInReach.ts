import { use, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { topInWindow } from '#/core/platform/topInWindow';
import { PageMoves } from './pageMoves';

/** In screens, above and below the one that shows. */
const REACH = 2;

/** Tells a list of equally high rows which of them lie near enough to be worth a picture. `frame` goes to its view. */
export function useRowsInReach(rowHeight: number) {
  const moves = use(PageMoves);
  const { height } = useWindowDimensions();
  const ref = useRef<View>(null);
  // Counted in whole screens, so that the list is drawn again only once for each.
  const [screensAbove, setScreensAbove] = useState<number>();

  const look = useStableCallback(() => {
    if (ref.current) topInWindow(ref.current, (top) => setScreensAbove(Math.floor(-top / height)));
  });
  useEffect(() => moves.on('moved', look), [moves, look]);

  function isInReach(row: number) {
    if (screensAbove === undefined) return false;
    const [top, bottom] = [row * rowHeight, (row + 1) * rowHeight];
    return bottom > (screensAbove - REACH) * height && top < (screensAbove + 2 + REACH) * height;
  }

  return { frame: { ref, onLayout: look }, isInReach };
}
