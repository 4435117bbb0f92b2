import { StatusBar, type StatusBarStyle } from 'react-native';

export interface StatusBarLook {
  backgroundColor?: string;
  barStyle?: StatusBarStyle;
  hidden?: boolean;
}

/** The app always draws under the status bar. A browser has none, and there this does nothing. */
export function SystemStatusBar({ backgroundColor, barStyle, hidden }: StatusBarLook) {
  return <StatusBar translucent backgroundColor={backgroundColor} barStyle={barStyle} hidden={hidden} />;
}
