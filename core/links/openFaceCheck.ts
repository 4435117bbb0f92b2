import { pollFaceCheck, stopPollingFaceCheck } from '#/core/links/faceCheckPoll';
import { readAppLink } from '#/core/links/query';
import { currentComponentData } from '#/core/navigation/currentComponentData';
import { alipay } from '#/core/platform/alipay';
import { links } from '#/core/platform/links';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** A browser lets a page open a tab only soon after a press. */
async function openTab(address: string) {
  if (!(await links.open(address))) ToastUtil.showText('验证页面未能打开，请重试');
}

export interface FaceCheck {
  /** The link that it was told to return by. */
  returnUrl: string;
  /** The text that it was started with, if its result is asked for by one. */
  from?: string;
}

let stopFormer = () => {};

/**
 * Sends the user to a face check, and waits for them to come back until the check is passed, another one starts or the
 * returned function is called. The page shows nothing on a phone, so `load` keeps it out of sight there, and a browser
 * still gets a tab. Screens use `useFaceCheck`.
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
    // Anyone can open a link, and old ones again. So it only says that the user is back, and not from which check.
    if (url.includes(target)) pollFaceCheck(returnUrl, start, stopListening);
  });
  stopFormer = stopListening;
  if (load && alipay.startsFromHiddenPage) load(address);
  else void openTab(address);
  return stopListening;
}
