import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

export enum PrizeExchangeState {
  /** Only as the list's filter. */
  All = 0,
  Processing = 1,
  Succeeded = 2,
  Failed = 3,
  Shipped = 4,
  AwaitingShipment = 5,
}

/** The `Properties` of a prize that has to be delivered. */
export const DELIVERED_PRIZE = '其他';

export interface LuckyDrawRecord {
  Id: string;
  DrawName?: string;
  Img?: string;
  CreateDate?: string;
  ExchangeState?: PrizeExchangeState;
  /** The kind of prize. */
  Properties?: string;
  /** 1 once the receiver information has been given. */
  NeedReceiveState?: number;
  Remark?: string | null;
}

export const drawsApi = service('luckydraw', {
  list: get<PageQuery & { ExchangeState: PrizeExchangeState }, Page<LuckyDrawRecord> | null>(
    '/Api/LuckyDraw/UserCenter/ListLuckyDrawRecord',
  ),
  detail: get<{ drawId: string }, LuckyDrawRecord | null>('/Api/LuckyDraw/UserCenter/GetDrawDetial'),
});
