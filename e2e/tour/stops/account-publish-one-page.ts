import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { skipCallOffer } from '#/e2e/support/publishing';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';

const page = {
  route: 'PublishGameAccount',
  account: 'seller',
  params: choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Account, OrderDealType.Account),
  before: skipCallOffer,
  shows: '您的联系电话',
} as const;

export const stops: Stop[] = [page, { ...page, variant: 'findings', steps: pressing(/^确认发布|^支付押金/) }];
