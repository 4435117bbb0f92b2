import { StatusBar, type StatusBarStyle } from 'react-native';

export interface StatusBarLook {
  backgroundColor?: string;
  barStyle?: StatusBarStyle;
}

/** The app always draws under the status bar. A browser has none, and there this does nothing. */
export function SystemStatusBar({ backgroundColor, barStyle }: StatusBarLook) {
  return <StatusBar translucent backgroundColor={backgroundColor} barStyle={barStyle} />;
}
