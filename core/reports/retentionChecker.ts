/** Reports a logged-in user as active, at most once each time the app comes to the front. */
import { channelApi } from '#/core/api/report/channel';
import { screenHeight } from '#/core/constants/metrics';
import { appState } from '#/core/platform/appState';
import { channelReport } from '#/core/reports/channelReport';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';

const ACTIVE_AFTER_MS = 5000;

let hasReported = false;
let hasScrolled = false;
let timer: ReturnType<typeof setTimeout> | undefined;
let stopWatching: (() => void) | undefined;

async function countAction() {
  if (hasReported || !(await LoginTool.getRefreshToken())) return;
  // Another action may have been reported while the token was being read.
  if (hasReported) return;
  hasReported = true;
  clearTimeout(timer);
  await call(channelApi.insertActives, await channelReport(), { isSilent: true });
}

function startForegroundPeriod() {
  hasReported = false;
  hasScrolled = false;
  clearTimeout(timer);
  timer = setTimeout(countAction, ACTIVE_AFTER_MS);
}

export function initRetentionChecker() {
  stopWatching?.();
  let last = appState.current();
  stopWatching = appState.onChange((state) => {
    if (state === 'active' && (last === 'inactive' || last === 'background')) startForegroundPeriod();
    last = state;
  });
  startForegroundPeriod();
}

export function destroyRetentionChecker() {
  stopWatching?.();
  clearTimeout(timer);
}

export function onBottomTabClick() {
  void countAction();
}

export function onHomeModuleClick() {
  void countAction();
}

export function onHomeScroll(offsetY: number) {
  if (hasScrolled || offsetY < screenHeight) return;
  hasScrolled = true;
  void countAction();
}
