import { cashierApi, PayScene } from '#/core/api/newpay/cashier';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { type PayInfo, preparePayInfo } from './amounts';

export interface Bill {
  info: PayInfo;
  hasWeChatScene: boolean;
}

async function loadBill(OrderId: string, options: CallOptions): Promise<Outcome<Bill | undefined>> {
  const scenes = await call(cashierApi.sceneConfig, undefined, options);
  if (!scenes.ok) return scenes;

  const hasWeChatScene = String(scenes.data?.WeChat) === '1';
  const query = hasWeChatScene
    ? { OrderId, 'payScene[0]': PayScene.WeChat, 'payScene[1]': PayScene.App }
    : { OrderId, 'payScene[0]': PayScene.App };
  const answer = await call(cashierApi.payInfo, query, { ...options, quiet: true });
  if (!answer.ok) return answer;

  const info = preparePayInfo(answer.data);
  return { ok: true, data: info && { info, hasWeChatScene } };
}

/** What a pay order costs, and the ways to pay it. Reload this when the user's funds may have changed. */
export const usePayInfo = (orderId: string) =>
  useLoad((options) => loadBill(orderId, options), { key: orderId });
