import type { PublishHistoryEntry } from '#/core/api/game/publishHistory';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { handleDealType, publishedAs } from '#/core/orders/dealTypeWords';

/** Game, goods types, deal type and servers. */
export function historyText({ GameInfoByName, TransactionType }: PublishHistoryEntry) {
  const { game, types, servers } = placeNamesOf(GameInfoByName);
  const dealType = handleDealType(publishedAs(TransactionType));
  return [game, ...types, dealType, ...servers].filter(Boolean).join('/');
}

export function historyParams(entry: PublishHistoryEntry): PublishRouteParams {
  const { GameInfo, GoodsType: [goodsType] = [] } = entry.GameInfoByName ?? {};
  return {
    dealType: entry.TransactionType,
    gameId: GameInfo?.Id ?? '',
    lastId: entry.GameLastId,
    goodsTypeId: goodsType?.Id ?? '',
    childGoodsTypeId: entry.GoodsTypeId,
    goodsTypeProperty: goodsType?.Property,
    gameName: GameInfo?.Name,
    goodsTypeName: goodsType?.Name,
  };
}
