import { get, service } from '#/core/api/service';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';

export enum OnlineStateChange {
  Invisible = 1,
  Online = 2,
}

/** The service refuses to change the online state, and explains why. */
export const ONLINE_CHANGE_REFUSED = 4005;

export interface SellerRecord {
  SellerPraiseNum?: number;
  /** 0 while the seller is invisible. */
  OnlineState?: number;
}

export const sellerApi = service('goods', {
  canPublish: get<undefined, (TradeFreezeInfo & { CanPublishShop: boolean }) | null>(
    '/Api/GoodsMaintain/UserCenter/CanPublishShop',
  ),
  info: get<undefined, SellerRecord>('/Api/Seller/GetSellerInfo'),
  goodsCount: get<undefined, number>('/Api/Goods/UserCenter/GetUserGoodsCount'),
  isOnline: get<undefined, boolean>('/Api/Goods/UserOffLineInfo/GetUserOnlineState'),
  changeOnlineState: get<{ State: OnlineStateChange }>('/Api/Goods/UserOffLineInfo/ChangeOnlineState'),
  /** The warning against fraud that a first-time seller sees. Both fields are HTML. */
  reminder: get<undefined, { Title?: string; Content?: string }>('/Api/ReminderConfig/GetReminderConfig'),
});
