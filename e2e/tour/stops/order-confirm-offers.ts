import { offersApi, type ReceiveOffer } from '#/core/api/goods/offers';
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { GOODS } from '#/sandbox/world/goods/seeds';

const loaded = { account: 'buyer', shows: '您的联系电话' } as const;
const topUp = { ...loaded, route: 'NumChargeOrderSure' } as const;
const mall = { ...loaded, route: 'ShopMallOrderSureModal' } as const;
const sheet = { ...loaded, route: 'ShippingOrderSureNewModal' } as const;

const buying = (shopNumber: string) => ({ shopNumber, goodsNum: '15700' });
/** The sheet loads the offer again, so its number is enough. */
const selling = (ShopNumber: string) => ({ goodsInfo: { ShopNumber } as ReceiveOffer, goodsNum: '20000' });

async function confirmEmpty(app: App) {
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button(/^确认(订单|出货)/).click();
}

export const stops: Stop[] = [
  { ...topUp, params: { shopNumber: GOODS.firstCharge } },
  { ...topUp, variant: 'repeat', params: { shopNumber: GOODS.firstCharge, isXc: true } },
  {
    ...topUp,
    variant: 'no-denominations',
    params: { shopNumber: GOODS.coins, isXc: true },
    shows: '暂无可购买的面额',
  },

  { ...mall, params: buying(OFFERS.mallWithStep) },
  {
    ...mall,
    variant: 'by-amount',
    params: buying(OFFERS.mall),
    async steps(app) {
      await app.tab('按金额购买').click();
      await app.field('购买金额').fill('1288.88');
      await app.field('购买金额').blur();
      await app.role('checkbox', /^30天服务期/).click();
    },
  },
  { ...mall, variant: 'findings', params: buying(OFFERS.mallWithFullForm), steps: confirmEmpty },
  {
    ...mall,
    variant: 'failed',
    params: buying(OFFERS.mall),
    before: (app) => app.override(offersApi.mallDetail, { code: 1, message: '商城繁忙，请稍后再试' }),
    shows: '按数量购买',
  },

  { ...sheet, params: selling(OFFERS.receiving) },
  { ...sheet, variant: 'findings', params: selling(OFFERS.receivingFourWays), steps: confirmEmpty },
  {
    ...sheet,
    variant: 'notice',
    params: selling(OFFERS.receiving),
    steps: (app) => app.role('link', '《用户服务协议》').click(),
    shows: '同意',
  },
  { ...loaded, route: 'ShippingOrderSure', params: { shopNumber: OFFERS.receivingTenWays, goodsNum: 20000 } },
];
