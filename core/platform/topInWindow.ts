import { Platform, type View } from 'react-native';

/** Where a view begins in the window. */
export function topInWindow(view: View, report: (top: number) => void) {
  // Android's `measureInWindow` counts from under the status bar, while the app begins behind it.
  if (Platform.OS === 'android') view.measure((_x, _y, _width, _height, _pageX, pageY) => report(pageY));
  else view.measureInWindow((_x, y) => report(y));
}
