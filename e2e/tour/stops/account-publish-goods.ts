import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { skipCallOffer } from '#/e2e/support/publishing';
import type { Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';

const info = choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Account, OrderDealType.Account);

const page = {
  route: 'PublishAccountEquipmentFirstPage',
  account: 'seller',
  before: skipCallOffer,
  params: { info },
  shows: /苍穹剑歌 > .* > 剑啸九天/,
} as const;

export const stops: Stop[] = [page];
