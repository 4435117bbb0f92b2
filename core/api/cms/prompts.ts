import { get, service } from '#/core/api/service';

/** The info type says which screen asks. The service reads the parameter names in either spelling. */
export type PromptQuery =
  | { lastId: string; goodsType: string; tradeType: number; infoType: number }
  | { OrderId?: string; LastId: string; GoodsType: string; TradeType: number; InfoType: number };

export const promptsApi = service('cms', {
  /** `Prompt` is HTML. */
  get: get<PromptQuery, { Prompt?: string } | null>('/Api/TradeInfo/UserCenter/GetPromptInfo'),
});
