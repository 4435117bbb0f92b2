import { Dimensions, Platform, StatusBar } from 'react-native';

// Measured once: these do not follow a rotation or a resized window. Components use hooks such as `usePxToDp` instead.
export const { width: screenWidth, height: screenHeight } = Dimensions.get('window');
export const deviceH = Dimensions.get('screen').height;
export const statusBarHeight = Platform.OS === 'android' ? StatusBar.currentHeight : undefined;
export const topBarHeight = Platform.select({ android: 56, ios: 44, default: 64 });

const DESIGN_WIDTH = 375;

/** Scales a length from the width that the designs are drawn at. */
export const pxToDp = (length: number, width = screenWidth) => (width * length) / DESIGN_WIDTH;
