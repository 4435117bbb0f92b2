import { testSpy } from './state';

const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true });

export const getPermissionsAsync = testSpy(granted);
export const requestPermissionsAsync = testSpy(granted);
export const saveToLibraryAsync = testSpy(async (_uri: string) => {});
export const Asset = { create: testSpy(async (_uri: string) => ({})) };
