/**
 * `globalThis.velmora`: the sandbox's desk, and the tour and the journeys in `e2e/`, control a sandbox build with it.
 */
import { DeviceEventEmitter, Platform } from 'react-native';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { gatewayUrl, mobileSiteUrl } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { type FaceCheck, openFaceCheck } from '#/core/links/openFaceCheck';
import { navigateTo, openRoutes } from '#/core/navigation/navigate';
import { appState } from '#/core/platform/appState';
import { reachable } from '#/core/platform/hosts';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { LoginTool } from '#/core/session/LoginTool';

async function signIn(account: string) {
  const response = await fetch(new URL('/_control/session', reachable(`${gatewayUrl}/`)).href, {
    method: 'POST',
    body: JSON.stringify({ account }),
  });
  const answer = await response.json();
  if (!response.ok) throw new Error(answer.error);
  await LoginTool.saveTokenAndRefreshToken(answer.Token, answer.RefreshToken);
  appEvents.emit(UserLoginSuccessNoti, answer.RefreshToken);
}

/** Delivers a link as in real use: from the system on a phone, from a page in a browser. */
function openLink(url: string) {
  if (Platform.OS !== 'web') return DeviceEventEmitter.emit('url', { url });
  const { origin } = new URL(reachable(`${mobileSiteUrl}/`));
  window.dispatchEvent(new MessageEvent('message', { origin, data: JSON.stringify({ appLink: url }) }));
}

export function installTestHandle() {
  const velmora = {
    signIn,
    navigate: navigateTo,
    routes: () => openRoutes().map(({ name, params }) => ({ name, params })),
    emit: appEvents.emit,
    listenerCount: appEvents.listenerCount,
    setAppState: appState.set,
    openLink,
    openURL: CommonURLHandler.openURL,
    openFaceCheck: (page: string, check: FaceCheck) => void openFaceCheck(page, check),
    returnFromPayment: (url: string) =>
      CommonURLHandler.paySuccessGoPage(openRoutes().at(-1)?.key ?? '', url),
    sdk: sdkControl,
  };
  Object.assign(globalThis, { velmora });
}
