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
import { answered, heard } from './answers';
import { type Attempt, isComplete, newAttempt, resumed, type Step, unheard, worked } from './attempt';
import { passwordFor, register } from './register';

const CODE_SECONDS = 180;
const READING_MS = 1500;
/** In per cent a second, at most. */
const FASTEST_GROWTH = 4;

/** Where a second counts: the service stands still while it waits for the code, and the outside page does not. */
const isUnderWay = (stage: Attempt['stage'] | undefined, isMiHoYo: boolean) =>
  stage === 'working' || (!isMiHoYo && (stage === 'code' || stage === 'confirmed'));

/** Authorises by a login to the game account, by the rules beside this file. */
export function useScreenshotAuth(props: ScreenShotAuthModalProps) {
  const { isMiHoYo, checkQQSuccess, authFailed } = props;
  const { shown: attempt, current, change, poll, start, close } = useRun<Attempt>(props, newAttempt, begin);
  const page = useRef<WebViewHandle>(null);

  /** For events that belong to the attempt as it stands. */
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
      // The goods service has not seen a login that the page has checked. The goods need not wait for its answer.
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
    // Whatever came of it, the service now says: it goes on, or asks for the code again.
    const after = current();
    if (after?.id === id) change(resumed(after));
  }

  return {
    attempt,
    page,
    hear: (text: string) => take((before) => heard(before, text)),
    giveUp: () => take(unheard),
    type: (code: string) => take((before) => ({ attempt: { ...before, code } })),
    sendCode,
    cancelCode: () => take(() => ({ message: '您取消了授权' })),
    askToStop: (isStopping: boolean) => update({ isStopping }),
    restart: start,
    close,
  };
}
