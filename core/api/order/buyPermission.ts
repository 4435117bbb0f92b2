/*
 * Asks whether the user can buy; the same answer carries the trade-freeze details.
 */
import { get, service } from '#/core/api/service';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';

export const buyPermissionApi = service('order', {
  canBuy: get<undefined, TradeFreezeInfo & { CanBuyShop: boolean }>('/Api/Order/CanBuyShop'),
});
