import { act } from '@testing-library/react-native';
import { type AppStateStatus, DeviceEventEmitter } from 'react-native';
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

/** The user looks at something else and comes back. */
export async function leaveAndReturn() {
  await setAppState('background');
  await setAppState('active');
}
