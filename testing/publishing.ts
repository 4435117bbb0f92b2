import type { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { OrderDealType } from '#/core/api/order/codes';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

/** The choices that lead to a publish form. */
export const choiceOf = (
  game: CatalogueGame,
  server: string,
  type: GoodsTypeProperty,
  dealType: OrderDealType,
): PublishRouteParams => ({
  dealType,
  gameId: game.Id,
  lastId: nodeNamed(game, server).Id,
  goodsTypeId: goodsTypeNamed(game, type).Id,
  goodsTypeProperty: type,
});
