import { get, service } from '#/core/api/service';

/** How and where a merchant takes goods, as a shipper sees it. */
export interface ReceiveConfig {
  DealWays?: string[] | null;
  Address?: string[] | null;
}

export const receiveConfigApi = service('goods', {
  forShipper: get<{ GameId: string; GoodsType: string; ShopNumber: string }, ReceiveConfig | null>(
    '/Api/ReceiveConfig/UserCenter/GetInfoForFrontEnd',
  ),
});
