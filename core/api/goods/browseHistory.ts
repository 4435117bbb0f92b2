import { get, service } from '#/core/api/service';

/** Absent, 0 or empty when nothing was chosen. */
export type Chosen = string | number | null | undefined;

/**
 * The user's last goods search. Only `LastId` and `GoodsTypeId` hold ids: the other "…Id" fields hold `Identify`
 * values.
 */
export interface HomeBrowseHistory {
  GameId: string | number;
  OSId?: Chosen;
  OperatorId?: Chosen;
  QuId?: Chosen;
  FuId?: Chosen;
  ZYId?: Chosen;
  TypeId?: Chosen;
  SubTypeId?: Chosen;
  LastId: string;
  GoodsTypeId?: string;
  Order?: Chosen;
  /** Guarantee codes, joined by "_". */
  AttachProperty?: Chosen;
  DealType?: Chosen;
  MinPrice?: Chosen;
  MaxPrice?: Chosen;
  KeyWord?: string;
  /** Pairs of "attribute$value", joined by "_". */
  Property?: Chosen;
}

export const browseHistoryApi = service('goods', {
  forHome: get<undefined, HomeBrowseHistory | null>('/Api/GoodsBrowseHistory/GetBrowseHistoryForHome'),
});
