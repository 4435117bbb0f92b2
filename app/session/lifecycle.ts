import { serveAndroid } from '#/app/session/androidDuties';
import { initSentry } from '#/app/session/crashClient';
import { stopPushHub, velpushSocket } from '#/app/session/pushHub';
import { forgetPendingTab, openPendingTab } from '#/app/tabs/pendingTab';
import { UserCancelLoginNoti, UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { keepTrying } from '#/core/hooks/keepTrying';
import { fetchMissedFaceCheck } from '#/core/links/faceCheckPoll';
import { detours } from '#/core/navigation/detours';
import { ensureRealNameEntry } from '#/core/navigation/gates';
import { checkLoginScreens, closeLoginScreens, ensureLoginEntry } from '#/core/navigation/loginEntry';
import { navigationRef } from '#/core/navigation/navigationRef';
import { appState } from '#/core/platform/appState';
import { destroyRetentionChecker, initRetentionChecker } from '#/core/reports/retentionChecker';
import { checkIsToday, insertActivation, saveVelPushData } from '#/core/reports/visits';
import { hasConsented } from '#/core/session/consent';
import { LoginTool } from '#/core/session/LoginTool';
import { refreshPublicKey } from '#/core/session/publicKey';
import { unreadStore } from '#/core/unread/unreadStore';

function reportStart() {
  void checkIsToday();
  void insertActivation();
}

/** `report` waits for the push service's child token, so that the visit counts as this user's. */
function beginSession(report: () => void) {
  void LoginTool.asyncGetChildToken('velpush', report);
  velpushSocket();
  initRetentionChecker();
}

/** Follows the user's session for as long as the app runs. Returns a stop function. */
export function followSession() {
  // A login or a sign-out during the first check makes its answer stale.
  let isCheckOvertaken = false;

  const subscriptions = [
    ...serveAndroid(),
    appEvents.on(UserLoginSuccessNoti, () => {
      isCheckOvertaken = true;
      closeLoginScreens();
      beginSession(saveVelPushData);
      openPendingTab();
    }),
    appEvents.on(UserCancelLoginNoti, () => {
      // Closing a login screen already forbids further detours to the login. But the carrier's page is no screen.
      detours.forbid();
      forgetPendingTab();
    }),
    appEvents.on(UserLoginOutSuccessNoti, () => {
      isCheckOvertaken = true;
      stopPushHub();
      void unreadStore.clear();
    }),
    appEvents.on(UserFirstAgreeKey, () => {
      reportStart();
      initSentry();
    }),
    appState.onChange(detours.recordAppState),
    navigationRef.addListener('state', () => {
      detours.recordScreens();
      checkLoginScreens();
    }),
    appEvents.on('LoginRequired', ensureLoginEntry),
    appEvents.on('RealNameRequired', ensureRealNameEntry),
  ];

  let stopTrying = () => {};

  /** Checks the stored session and resumes it. Resolves to false if the login service could not tell. */
  async function resumeSession(isSilent = false) {
    const [login, mayReport] = await Promise.all([LoginTool.checkLogin({ isSilent }), hasConsented()]);
    if (!login.ok) return isCheckOvertaken;
    const isLoggedIn = login.data;
    // If the session expired while the app was closed, no sign-out has cleared its unread counts.
    if (!isLoggedIn && !isCheckOvertaken) void unreadStore.clear();
    if (isLoggedIn && !isCheckOvertaken) {
      beginSession(reportStart);
      void fetchMissedFaceCheck();
    } else if (mayReport) reportStart();
    return true;
  }

  void resumeSession().then((isAnswered) => {
    if (isAnswered) return;
    stopTrying = keepTrying(async () => (isCheckOvertaken || (await resumeSession(true))) && stopTrying());
  });
  void refreshPublicKey();

  return () => {
    isCheckOvertaken = true;
    stopTrying();
    for (const unsubscribe of subscriptions) unsubscribe();
    stopPushHub();
    destroyRetentionChecker();
  };
}
