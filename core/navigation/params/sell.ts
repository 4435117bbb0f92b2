import type { QuickPublishPreset } from '#/core/api/goods/quickPublish';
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

/** The option chosen at each level, by `LevelType`; the deal type has the key 99. */
export type RouterData = { [levelType: number]: { Id: string; Name: string } | undefined };

/** A preset with the names of its game. The 7 and 8 are the catalogue's levels of goods types. */
export interface PresetRow extends QuickPublishPreset {
  GameTitle: string;
  GameId: string;
  Icon?: string;
  GameQuFuName: string;
  GameGoodsName7: string;
  GoodTypeId7: string;
  GoodsProperty?: string;
  GameGoodsName8: string;
  /** Null for a goods type without child types. */
  GoodTypeId8: string | null;
}

export interface SellParams {
  QuickPublishSet: undefined;
  QuickPublishSetForm: { item: PresetRow };
  Sell: { fromType?: string };
  PublishGameRoute: { gameInfo: { Id: string; Name: string; Icon?: string } };
  SellGameSearch: undefined;
  PublishHistoryList: undefined;
}
