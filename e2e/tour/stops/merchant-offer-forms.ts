import { MerchantType } from '#/core/api/merchant/merchantInfo';
import type { App } from '#/e2e/support/app';
import { pick } from '#/e2e/support/pickers';
import type { Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { mallItem, receivingItem } from '#/testing/merchantOffers';

const account = 'merchant';
const { flagship } = GAMES;

const picking =
  (...names: string[]) =>
  async (app: App) => {
    await app.button(/^游戏区服/).click();
    await pick(app, ...names);
    await app.button('确定').click();
    await app.field('单价').fill('80.5');
  };

const coins = ['网络游戏', flagship.Name, '游戏币', '电信一区', '剑啸九天'];
const settings = {
  quFuName: '苍穹剑歌/电信一区/剑啸九天/',
  goodsTypeIdName: '上品灵石',
  gameId: flagship.Id,
  goodsTypeId: goodsTypeNamed(flagship, '灵石').Id,
  goodsTypeId_z: goodsTypeNamed(flagship, '上品灵石').Id,
};

export const stops: Stop[] = [
  { route: 'AddReceiveGoods', account, shows: '请选择' },
  { route: 'AddReceiveGoods', account, variant: 'picked', steps: picking(...coins), shows: '1万金=0.0124元' },
  {
    route: 'EditReceiveGoods',
    account,
    params: { item: receivingItem(OFFERS.receivingOffShelf), MerchantType: MerchantType.Receiving },
    shows: '最大收货量',
  },
  {
    route: 'EditGoods',
    account,
    params: { item: mallItem(OFFERS.mallOffShelf), MerchantType: MerchantType.Mall },
    shows: '邮寄交易',
  },
  { route: 'AddMemberShppingGoods', account, steps: picking(...coins), shows: '交易方式' },
  {
    route: 'AddMemberShppingGoods',
    account,
    variant: 'exchange-types',
    steps: async (app) => {
      await picking(...coins)(app);
      await app.button(/^交易方式/).click();
    },
    shows: '选择交易方式',
  },
  {
    route: 'AddCouponGoods',
    account,
    steps: picking('网络游戏', flagship.Name, '点券'),
    shows: '1点券=0.0124元',
  },
  { route: 'NoReceiveSetting', account, params: settings, shows: '下一步' },
  {
    route: 'ReceiveSetting',
    account,
    params: { item: receivingItem(OFFERS.receivingOffShelf) },
    shows: '08:00-24:00',
  },
];
