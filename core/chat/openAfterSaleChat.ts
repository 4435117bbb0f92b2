import { type AfterSaleServiceInfo, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import type { AfterSaleChatParams } from '#/core/navigation/params/message';
import { call } from '#/core/request/call';
import { splitGroupIds } from './groups';
import { type ChatOpening, showChat } from './opening';

/** What the chat shows of the order. */
type CaseOrder = Pick<
  AfterSaleChatParams,
  'orderId' | 'roleType' | 'goodPrice' | 'goodTitle' | 'dealType' | 'gameIcon' | 'lastId'
>;

type Case = Pick<AfterSaleServiceInfo, 'Id' | 'State' | 'IsChatBuyAndSell' | 'groupIdModels'>;

interface AfterSaleOpening extends ChatOpening {
  /** Starts in the buyer-seller group rather than with customer service. */
  isBuyerSeller?: boolean;
}

async function lookUp(caseId: string) {
  const cases = await call(serviceInfoApi.batch, [caseId]);
  return cases.ok ? cases.data?.[0] : undefined;
}

/**
 * Opens the chat of an after-sale case. Pass the case's id, or its row in a list. Resolves to true if the chat
 * opened. Shows failures itself. An unknown case opens nothing.
 */
export async function openAfterSaleChat(
  caseOrId: Case | string,
  order: CaseOrder,
  { isBuyerSeller, ...opening }: AfterSaleOpening = {},
) {
  const found = typeof caseOrId === 'object' ? caseOrId : await lookUp(caseOrId);
  if (!found) return false;
  const params = {
    ...order,
    afterID: found.Id,
    isChatBuyAndSell: found.IsChatBuyAndSell,
    orderState: found.State,
    ...splitGroupIds(found.groupIdModels),
    isBuyerSeller,
  };
  return showChat('AfterOrderChatDetail', params, opening);
}
