import { pollFaceCheck, stopPollingFaceCheck } from '#/core/links/faceCheckPoll';
import { readAppLink } from '#/core/links/query';
import { currentComponentData } from '#/core/navigation/currentComponentData';
import { alipay } from '#/core/platform/alipay';
import { links } from '#/core/platform/links';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Can fail: a browser lets a page open a tab only soon after a press. */
async function openTab(address: string) {
  if (!(await links.open(address))) ToastUtil.showText('验证页面未能打开，请重试');
}

export interface FaceCheck {
  /** The link by which the check returns to the app. */
  returnUrl: string;
  /** The text that the check was started with, if its result has to be requested with it. */
  from?: string;
}

let stopFormer = () => {};

/**
 * Sends the user to a face check. Listens for their return until the check is passed, another one starts, or the
 * returned function is called. On a phone the page shows nothing, so `load` opens it out of sight. A browser opens a
 * tab. In screens, use `useFaceCheck`.
 */
export function openFaceCheck(
  address: string,
  { returnUrl, from }: FaceCheck,
  load?: (address: string) => void,
) {
  stopFormer();
  stopPollingFaceCheck();
  const start = { from, screen: currentComponentData().key };
  const { target } = readAppLink(returnUrl);
  const stopListening = links.onLink((url) => {
    // Anyone can open such a link, even an old one. So the link only tells that the user is back, not from which check.
    if (url.includes(target)) pollFaceCheck(returnUrl, start, stopListening);
  });
  stopFormer = stopListening;
  if (load && alipay.startsFromHiddenPage) load(address);
  else void openTab(address);
  return stopListening;
}
