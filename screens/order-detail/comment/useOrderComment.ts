import { useState } from 'react';
import type { CurrentRole } from '#/core/api/order/codes';
import { evaluationsApi } from '#/core/api/order/evaluations';
import { ordersApi } from '#/core/api/order/orders';
import { isForAllServers } from '#/core/goods/shopSummary';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { getGameNames, type NamedOrder } from '#/core/orders/gameNames';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Edit, toSubmission } from './evaluationInput';

const RELOAD_DELAY_MS = 1000;

/** Loads the order, with the names of its game and goods. */
async function getDate(
  orderId: string,
  role: CurrentRole,
  options: CallOptions,
): Promise<Outcome<NamedOrder[]>> {
  const detail = await call(ordersApi.detail, { orderId, role }, options);
  if (!detail.ok) return detail;
  return getGameNames(detail.data ? [detail.data] : [], { ...options, isEverywhere: isForAllServers });
}

export function useOrderComment(orderId: string, role: CurrentRole) {
  const order = useLoad((options) => getDate(orderId, role, options), { key: orderId });
  const evaluations = useLoad((options) => call(evaluationsApi.list, { OrderId: orderId }, options), {
    key: orderId,
  });
  const [edits, setEdits] = useState<Record<number, Edit>>({});
  const [isSent, setSent] = useState(false);
  const reloading = useTimeout();
  const entries = evaluations.data ?? [];
  const isReadOnly = Boolean(entries[0]?.IsComment);
  useHoldsDraft(() => Object.keys(edits).length > 0 && !isSent);

  function reload() {
    order.reload();
    evaluations.reload();
  }

  const comment = useSubmitLock(async () => {
    const answer = await call(evaluationsApi.submit, toSubmission(orderId, entries, edits));
    if (!answer.ok) return reload();
    setSent(true);
    ToastUtil.showText('评价提交成功！');
    reloading.start(reload, device.os === 'android' ? 0 : RELOAD_DELAY_MS);
  });

  function retry() {
    evaluations.reload();
    if (order.status === 'failed') order.reload();
  }

  return {
    status: evaluations.status,
    retry,
    order: evaluations.status === 'ready' ? order.data?.[0] : undefined,
    entries,
    isReadOnly,
    edits,
    edit: (index: number, change: Edit) =>
      setEdits((now) => ({ ...now, [index]: { ...now[index], ...change } })),
    canSubmit: evaluations.status === 'ready' && !isSent,
    comment,
  };
}
