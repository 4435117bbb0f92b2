import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { mallItem } from '#/testing/merchantOffers';

const account = 'merchant';

export const stops: Stop[] = [
  { route: 'ReceivingStoreManagement', account, shows: '收货价格与市场价相差过大，请重新发布' },
  { route: 'ReceivingStoreManagement', account: 'buyer', variant: 'empty', shows: /什么都没找到/ },
  { route: 'MemberShoppingMall', account, shows: '商品价格异常，已被平台下架' },
  {
    route: 'MemberShoppingMall',
    account,
    variant: 'on-sale',
    steps: (app: App) => app.tab('正在出售').click(),
  },
  { route: 'CouponShoppingMall', account, shows: '1元=102.0000点券' },
  { route: 'HostingSetup', account, params: { item: mallItem(OFFERS.mallWithFullForm) }, shows: '发货时段' },
  { route: 'HostingSetup', account, variant: 'saved', params: { item: mallItem(OFFERS.mallInTrusteeship) } },
];
