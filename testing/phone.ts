import { act } from '@testing-library/react-native';
import { type AppStateStatus, DeviceEventEmitter, Platform } from 'react-native';
import { changeAppState } from '#/testing/stand-ins/appState';
import { deliverLink } from '#/testing/stand-ins/linking';
import { settle } from '#/testing/time';

/** Presses Android's back key. iOS has none, so there nothing happens. */
export async function pressBackKey() {
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
}

/** The system hands the app a link in its scheme. Links that the app opens are calls of `Linking.openURL`. */
export async function openLink(url: string) {
  act(() => deliverLink(url));
  await settle();
}

/** Sends the app to the background, or brings it back. */
export async function setAppState(state: AppStateStatus) {
  act(() => changeAppState(state));
  await settle();
}

/** Sends the app to the background and brings it back. */
export async function leaveAndReturn() {
  await setAppState('background');
  await setAppState('active');
}

/** A phone's window, and what the keyboard takes of it. */
export const WINDOW = { height: 800, statusBar: 24, keyboard: 300 };

const reportKeyboard = async (event: 'Show' | 'Hide', screenY: number, height: number) => {
  const endCoordinates = { screenX: 0, screenY, width: 390, height };
  // Only iOS announces the keyboard before it moves.
  const moments = Platform.OS === 'ios' ? ['Will', 'Did'] : ['Did'];
  await act(async () => {
    for (const moment of moments) DeviceEventEmitter.emit(`keyboard${moment}${event}`, { endCoordinates });
  });
};

export const openKeyboard = () => reportKeyboard('Show', WINDOW.height - WINDOW.keyboard, WINDOW.keyboard);

/** As the keyboard's new place, Android then reports the window's height without the status bar. */
export const closeKeyboard = () =>
  reportKeyboard('Hide', WINDOW.height - (Platform.OS === 'android' ? WINDOW.statusBar : 0), 0);
