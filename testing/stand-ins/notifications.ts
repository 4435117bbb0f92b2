import { testSpy } from './state';

const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true });

export const getPermissionsAsync = testSpy(granted);
export const requestPermissionsAsync = testSpy(granted);
export const setBadgeCountAsync = testSpy(async () => true);
