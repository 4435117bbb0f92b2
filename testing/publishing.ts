import type { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { OrderDealType } from '#/core/api/order/codes';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

/** The parameters of a publish form: what the user has chosen on the way there. */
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
