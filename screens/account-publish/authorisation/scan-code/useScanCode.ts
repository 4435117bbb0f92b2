import { useEffect } from 'react';
import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { useLatest } from '#/core/hooks/useLatest';
import { usePoll } from '#/core/hooks/usePoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import {
  ASK_EVERY_MS,
  askStatus,
  type StatusAnswer,
} from '#/screens/account-publish/authorisation/askStatus';
import type { ScanCodeAuthModalProps } from '#/screens/account-publish/authorisation/props';
import { useLiveState } from '#/screens/account-publish/authorisation/useLiveState';
import { aged, answered, newScan, renewed, type ScanCode } from './steps';

/** Runs one authorisation for each time that the modal opens, by the rules of `steps.ts`. */
export function useScanCode(props: ScanCodeAuthModalProps) {
  const { visible, lastId, goodsTypeId, goodsNum, onHiddeModal, authResult } = props;
  const { shown: scan, current, change } = useLiveState<ScanCode | undefined>(undefined);
  const latest = useLatest();
  const poll = usePoll();

  const stop = useStableCallback(() => {
    latest.cancel();
    poll.stop();
    change(undefined);
  });

  const close = useStableCallback(() => {
    stop();
    onHiddeModal();
  });

  function hear(before: ScanCode, answer: StatusAnswer) {
    const next = answered(before, answer);
    if (!('message' in next)) return change(next);
    ToastUtil.showText(next.message);
    if (next.isAuthorized) authResult(true, before.id);
    close();
    if (next.isAuthorized === false) authResult(false);
  }

  const ask = useStableCallback(async (id: string, isWanted: () => boolean) => {
    change(aged(current() ?? newScan));
    const answer = await askStatus(id);
    const before = current();
    if (answer && before && isWanted()) hear(before, answer);
  });

  const start = useStableCallback(async () => {
    const isCurrent = latest.begin();
    change(newScan);
    const goods = { LastId: lastId, GoodsType: goodsTypeId, ShopNum: goodsNum };
    const answer = await call(thirdScreenshotApi.authorize, goods);
    const id = answer.ok && answer.data?.ThirdAuthorizeId;
    if (!id || !isCurrent()) return;
    change({ ...newScan, id });
    poll.start({ intervalMs: ASK_EVERY_MS, onTick: ({ isActive }) => ask(id, isActive) });
  });

  useEffect(() => {
    if (!visible) return;
    void start();
    return stop;
  }, [visible, start, stop]);

  const renew = useSubmitLock(async () => {
    const id = current()?.id;
    if (!id) return;
    const answer = await call(thirdScreenshotApi.renewCode, { ThirdId: id });
    const scanned = current();
    if (scanned?.id !== id) return;
    if (answer.ok) change(renewed(scanned));
    else close();
  });

  return { scan, renew, close };
}
