import { useEffect, useRef } from 'react';
import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { WebViewHandle } from '#/core/platform/web-view/types';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ASK_EVERY_MS, askStatus } from '#/screens/account-publish/authorisation/askStatus';
import type { ScreenShotAuthModalProps } from '#/screens/account-publish/authorisation/props';
import { useRun } from '#/screens/account-publish/authorisation/useRun';
import { afterPageMessage, answered } from './answers';
import { type Attempt, isComplete, newAttempt, resumed, type Step, timedOut, worked } from './attempt';
import { passwordFor, register } from './register';

const CODE_SECONDS = 180;
const READING_MS = 1500;
/** The highest progress per second, in per cent. */
const FASTEST_GROWTH = 4;

/**
 * Whether the progress grows in this stage. While the user types a code, the outside login page works on, but the goods
 * service waits.
 */
const isUnderWay = (stage: Attempt['stage'] | undefined, isMiHoYo: boolean) =>
  stage === 'working' || (!isMiHoYo && (stage === 'code' || stage === 'confirmed'));

/** Authorises official screenshots by logging in to the game account. Rules: `attempt.ts`, `answers.ts`. */
export function useScreenshotAuth(props: ScreenShotAuthModalProps) {
  const { isMiHoYo, checkQQSuccess, authFailed } = props;
  const { shown: attempt, current, change, poll, start, close } = useRun<Attempt>(props, newAttempt, begin);
  const page = useRef<WebViewHandle>(null);

  /** Changes the current attempt, if there is one. */
  function update(changes: Partial<Attempt>) {
    const before = current();
    if (before) change({ ...before, ...changes });
  }

  const take = useStableCallback((rule: (before: Attempt) => Step) => {
    const before = current();
    if (!before) return;
    const step = rule(before);
    ToastUtil.showText(step.message);
    if (step.attempt) change(step.attempt);
    if (step.verdict === 'authorized' && before.id) {
      // The outside login page has checked this login, so tell the goods service. Publishing need not wait for the
      // answer.
      if (before.login) void call(thirdScreenshotApi.confirmLogin, { ThirdAuthorizeId: before.id });
      checkQQSuccess(before.id);
    }
    if (!step.attempt) close();
    if (step.verdict === 'failed') authFailed();
  });

  async function begin(isCurrent: () => boolean) {
    const pwd = await passwordFor(props);
    if (!isCurrent()) return;
    const registered = pwd === undefined ? undefined : await register(props, pwd);
    if (!isCurrent()) return;
    if (registered?.id) update({ ...registered, isFollowed: isMiHoYo });
    else close();
  }

  const tick = useStableCallback(async (isWanted: () => boolean) => {
    take((before) => worked(before, Math.random() * FASTEST_GROWTH));
    const { id, isFollowed } = current() ?? {};
    if (!id || !isFollowed) return;
    const answer = await askStatus(id);
    if (answer && isWanted()) take((before) => answered(before, answer));
  });

  const isTicking = isUnderWay(attempt?.stage, isMiHoYo);
  useEffect(() => {
    if (!isTicking) return;
    poll.start({ intervalMs: ASK_EVERY_MS, onTick: ({ isActive }) => tick(isActive) });
    return poll.stop;
  }, [isTicking, poll, tick]);

  const { start: startCodeTime, stop: stopCodeTime } = useCountdown(() => update({ stage: 'codeLate' }));
  const isAskingCode = attempt?.stage === 'code';
  useEffect(() => {
    if (!isAskingCode) return;
    startCodeTime(CODE_SECONDS);
    return stopCodeTime;
  }, [isAskingCode, startCodeTime, stopCodeTime]);

  useDelayedEffect(() => update({ stage: 'code' }), READING_MS, attempt?.stage === 'wrongCode');

  async function sendCode() {
    const before = current();
    if (before?.stage !== 'code' || !before.id || !isComplete(before)) return;
    const { id, login, code } = before;
    if (login) {
      update({ stage: 'working' });
      page.current?.postMessage(JSON.stringify({ ...login, verifyCode: code, actionType: 'verifyCode' }));
      return;
    }
    update({ stage: 'sendingCode' });
    await call(thirdScreenshotApi.sendVerifyCode, { VerifyCode: code, ThirdId: id });
    // Go on even after a failure: the status will tell whether the login continues or needs the code again.
    const after = current();
    if (after?.id === id) change(resumed(after));
  }

  return {
    attempt,
    page,
    onPageMessage: (text: string) => take((before) => afterPageMessage(before, text)),
    giveUp: () => take(timedOut),
    type: (code: string) => take((before) => ({ attempt: { ...before, code } })),
    sendCode,
    cancelCode: () => take(() => ({ message: '您取消了授权' })),
    askToStop: (isStopping: boolean) => update({ isStopping }),
    restart: start,
    close,
  };
}
