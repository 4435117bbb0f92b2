import { useState } from 'react';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';

/**
 * Whether the surrounding screen has ever been on top. All tabs are mounted when the app starts. A tab that draws
 * nothing until it is shown does not compete with Home's views and pictures.
 */
export function useWasShown(): boolean {
  const isFocused = useScreenFocused();
  const [wasShown, setShown] = useState(isFocused);
  if (isFocused && !wasShown) setShown(true);
  return wasShown;
}
