import { serveAndroid } from '#/app/session/androidDuties';
import { initSentry } from '#/app/session/crashClient';
import { stopPushHub, velpushSocket } from '#/app/session/pushHub';
import { forgetPendingTab, openPendingTab } from '#/app/tabs/pendingTab';
import { UserCancelLoginNoti, UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { keepTrying } from '#/core/hooks/keepTrying';
import { claimFaceCheck } from '#/core/links/faceCheckPoll';
import { detours } from '#/core/navigation/detours';
import { ensureRealNameEntry } from '#/core/navigation/gates';
import { closeLoginScreens, ensureLoginEntry, noteLoginScreens } from '#/core/navigation/loginEntry';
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

/** Follows the user's session for as long as the app runs. Returns the function that ends it all. */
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
      // The carrier's page is no screen.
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
    appState.onChange(detours.noteApp),
    navigationRef.addListener('state', () => {
      detours.noteScreens();
      noteLoginScreens();
    }),
    appEvents.on('LoginRequired', ensureLoginEntry),
    appEvents.on('RealNameRequired', ensureRealNameEntry),
  ];

  let stopTrying = () => {};

  /** Tells whether the session is known. */
  async function resumeSession(isSilent = false) {
    const [isLoggedIn, mayReport] = await Promise.all([LoginTool.checkLogin({ isSilent }), hasConsented()]);
    if (isLoggedIn === undefined) return isCheckOvertaken;
    // A session that lapsed while the app was closed had no sign-out to take its counts away.
    if (!isLoggedIn && !isCheckOvertaken) void unreadStore.clear();
    if (isLoggedIn && !isCheckOvertaken) {
      beginSession(reportStart);
      void claimFaceCheck();
    } else if (mayReport) reportStart();
    return true;
  }

  void resumeSession().then((isKnown) => {
    if (isKnown) return;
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
