import { OrderDealType } from '#/core/api/order/codes';
import { pick } from '#/e2e/support/pickers';
import type { Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

const account = 'buyer';
const { flagship, mobileFlagship, oneLevel } = GAMES;

function shippingTo(region: string, server: string) {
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

export const stops: Stop[] = [
  { route: 'FastShipping', account, params: shippingTo('网通一区', '北国风光'), shows: '1元 = 100.0000万金' },
  {
    route: 'FastShipping',
    variant: 'empty',
    account,
    params: shippingTo('双线新区', '鹏程万里'),
    shows: '当前无商家在线，请稍后再来哦~',
  },
  { route: 'ChooseRecycleGame', account, shows: flagship.Name },
  { route: 'ChooseRecycleMerchant', account, params: { gameInfo: flagship }, shows: '百宝阁' },
  {
    route: 'ChooseRecycleMerchant',
    variant: 'empty',
    account,
    params: { gameInfo: oneLevel },
    shows: '什么都没找到呢～',
  },
  { route: 'RecycleRouteSelect', account, params: {}, shows: flagship.Name },
  {
    route: 'RecycleRouteSelect',
    variant: 'servers',
    account,
    params: {},
    before: (app) => app.page.clock.install(),
    steps: (app) => pick(app, mobileFlagship.Name, '安卓', '渠道版'),
    shows: '流萤之谷',
  },
];
