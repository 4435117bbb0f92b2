import type { OrderDealType } from '#/core/api/order/codes';

/** What opens a publish form. `goodsTypeOf` in `core/publish/` tells which of the two goods types counts. */
export interface PublishRouteParams {
  dealType: OrderDealType;
  gameId: string;
  /** The last server chosen, or the game where the goods are valid on every server. */
  lastId: string;
  goodsTypeId: string;
  childGoodsTypeId?: string | null;
  /** A `GoodsTypeProperty` word, which decides the form. */
  goodsTypeProperty?: string;
  gameName?: string;
  goodsTypeName?: string;
  /** A preset that fills the account in. */
  quickPublishId?: string;
  isEdit?: boolean;
  /** The goods that are edited. */
  shopNo?: string;
}

export interface PublishParams {
  PublishGameCoins: PublishRouteParams;
  PublishGameEquipments: PublishRouteParams;
}
