import type { PublishHistoryEntry } from '#/core/api/game/publishHistory';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { handleDealType, publishedAs } from '#/core/orders/dealTypeWords';

/** Game, goods types, deal type and servers. */
export function historyText({ GameInfoByName = {}, TransactionType }: PublishHistoryEntry) {
  const { GameInfo, GoodsType = [], GameOther = [] } = GameInfoByName;
  const names = [
    GameInfo,
    ...GoodsType,
    { Name: handleDealType(publishedAs(TransactionType)) },
    ...GameOther,
  ];
  return names.flatMap((each) => each?.Name || []).join('/');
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
