import { OrderDealType } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

const { flagship } = GAMES;

/** The parameters of the list of merchants who take the flagship's coins on one server. */
export function shippingTo(region: string, server: string) {
  const goodsType = goodsTypeNamed(flagship, '游戏币');
  const [second, third] = [nodeNamed(flagship, region), nodeNamed(flagship, server)];
  return {
    dealType: OrderDealType.ServiceDelivery,
    gameId: flagship.Id,
    lastId: third.Id,
    goodsTypeId: goodsType.Id,
    routerData: { 2: second, 3: third, 7: goodsType },
  };
}
