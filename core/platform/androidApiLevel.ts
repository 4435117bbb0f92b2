import { Platform } from 'react-native';

/** Android's API level; nothing on the other platforms. */
export const androidApiLevel = Platform.OS === 'android' ? Number(Platform.Version) : undefined;
