import { pick } from '#/e2e/support/pickers';
import { shippingTo } from '#/e2e/support/shipping';
import type { Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';

const account = 'buyer';
const { flagship, mobileFlagship, oneLevel } = GAMES;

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
