import { useState } from 'react';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';

/**
 * Whether the surrounding screen has ever been on top. Every tab works from the start of the app; one that
 * draws nothing until then keeps its views and pictures from competing with Home's.
 */
export function useWasShown(): boolean {
  const isFocused = useScreenFocused();
  const [wasShown, setShown] = useState(isFocused);
  if (isFocused && !wasShown) setShown(true);
  return wasShown;
}
