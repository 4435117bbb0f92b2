import { UserLoginSuccessNoti } from '#/core/constants/events';
import { trustedOrigins } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import type { PageMessage } from '#/core/platform/web-view/types';
import { LoginTool } from '#/core/session/LoginTool';
import { isRecord, parseJson } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';

const LEAVE = 'promotion_container_click';

/** The promotion page has no header of ours, so its own back control must close the screen. */
export const BACK_BUTTON_HOOK = `
  if (!window.velmoraBackHook) {
    window.velmoraBackHook = true;
    document.addEventListener('click', function (event) {
      if (!event.target.closest('.promotion_container .back-option')) return;
      window.ReactNativeWebView.postMessage(JSON.stringify({ type: '${LEAVE}' }));
    }, true);
  }
  true;
`;

async function logIn(refreshToken: string) {
  if (await LoginTool.saveTokenAndRefreshToken('', refreshToken)) appEvents.emit(UserLoginSuccessNoti);
}

/** What a page may post. Any page can post anything, so each member's type must be checked. */
type WebPageMessage = Partial<Record<'type' | 'refreshToken' | 'naviTitle', unknown>>;

interface Host {
  leave(): void;
  setTitle(title: string): void;
}

export function handlePageMessage({ text, isFrom }: PageMessage, host: Host) {
  const message = parseJson(text);
  if (!isRecord(message)) return;
  const { type, refreshToken, naviTitle }: WebPageMessage = message;
  if (type === LEAVE) return host.leave();
  if (typeof refreshToken === 'string' && isFilled(refreshToken) && isFrom(trustedOrigins))
    logIn(refreshToken);
  if (typeof naviTitle === 'string') host.setTitle(naviTitle.trim());
}
