import type { QuickPublishPreset } from '#/core/api/goods/quickPublish';

/** The option chosen at each level, by `LevelType`; the deal type has the key 99. */
export type RouterData = { [levelType: number]: { Id: string; Name: string } | undefined };

/**
 * A preset with the names of its game. Fields ending in 7 are about its goods type, those ending in 8 about the child
 * type.
 */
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
