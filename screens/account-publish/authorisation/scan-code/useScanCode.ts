import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import {
  ASK_EVERY_MS,
  askStatus,
  type StatusAnswer,
} from '#/screens/account-publish/authorisation/askStatus';
import type { ScanCodeAuthModalProps } from '#/screens/account-publish/authorisation/props';
import { useRun } from '#/screens/account-publish/authorisation/useRun';
import { aged, answered, newScan, renewed, type ScanCode } from './steps';

/** Authorises official screenshots by a scanned code. Rules: `steps.ts`. */
export function useScanCode(props: ScanCodeAuthModalProps) {
  const { lastId, goodsTypeId, goodsNum, authResult } = props;
  const { shown: scan, current, change, poll, close } = useRun<ScanCode>(props, newScan, begin);

  function takeAnswer(before: ScanCode, answer: StatusAnswer) {
    const next = answered(before, answer);
    if (!('message' in next)) return change(next);
    ToastUtil.showText(next.message);
    if (next.isAuthorized) authResult(true, before.id);
    close();
    if (next.isAuthorized === false) authResult(false);
  }

  const ask = useStableCallback(async (id: string, isWanted: () => boolean) => {
    change(aged(current() ?? newScan, Date.now()));
    const answer = await askStatus(id);
    const before = current();
    if (answer && before && isWanted()) takeAnswer(before, answer);
  });

  async function begin(isCurrent: () => boolean) {
    const goods = { LastId: lastId, GoodsType: goodsTypeId, ShopNum: goodsNum };
    const answer = await call(thirdScreenshotApi.authorize, goods);
    const id = answer.ok && answer.data?.ThirdAuthorizeId;
    if (!id || !isCurrent()) return;
    change({ ...newScan, id });
    poll.start({ intervalMs: ASK_EVERY_MS, onTick: ({ isActive }) => ask(id, isActive) });
  }

  const renew = useSubmitLock(async () => {
    const id = current()?.id;
    if (!id) return;
    const answer = await call(thirdScreenshotApi.renewCode, { ThirdId: id });
    const scanned = current();
    if (scanned?.id !== id) return;
    if (answer.ok) change(renewed(scanned));
    else if (!hasNoAnswer(answer)) close();
  });

  return { scan, renew, close };
}
