import { useWindowDimensions } from 'react-native';
import { pxToDp } from '#/core/constants/metrics';

/** `pxToDp` for the window as it is now. */
export function usePxToDp() {
  const { width } = useWindowDimensions();
  return (length: number) => pxToDp(length, width);
}
