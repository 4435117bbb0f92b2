import { get, postJson, service } from '#/core/api/service';

/** How and where a merchant takes goods, as a shipper sees it. */
export interface ShipperTerms {
  DealWays?: string[] | null;
  Address?: string[] | null;
}

/** A merchant keeps one configuration for each of these. */
export interface ReceiveConfigKey {
  GameId: string;
  /** The child type when there is one. */
  GoodsType: string;
}

/** How, where and when a merchant takes goods. */
export interface ReceiveConfig extends ReceiveConfigKey {
  Address1: string;
  Address2: string;
  DealWays: string[];
  /** A whole hour, from 0 to 23. Sent as a text once it has been picked. */
  StartTime: number | string;
  /** The same, from 1 to 24. */
  EndTime: number | string;
}

export const receiveConfigApi = service('goods', {
  forShipper: get<ReceiveConfigKey & { ShopNumber: string }, ShipperTerms | null>(
    '/Api/ReceiveConfig/UserCenter/GetInfoForFrontEnd',
  ),
  exists: get<ReceiveConfigKey, { DoesItExist?: boolean }>('/Api/ReceiveConfig/UserCenter/Exist'),
  get: get<ReceiveConfigKey, Partial<ReceiveConfig>>('/Api/ReceiveConfig/UserCenter/GetInfo'),
  /** Replaces what is stored under the same key. */
  save: postJson<ReceiveConfig>('/Api/ReceiveConfig/UserCenter/Add'),
});
