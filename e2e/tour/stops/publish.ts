/*
 * Lists the tour's stops for publishing goods, one group for game coins and one for equipment.
 * Both build on page, which supplies the account, the before hook and the expected text, and then
 * add a route and a matching choice of game, server, goods type and deal type. Later keys replace
 * the inherited ones, and a stop that gives no shows keeps the phone label from page.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { skipCallOffer } from '#/e2e/support/publishing';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { choiceOf } from '#/testing/publishing';

const { flagship, crossServer } = GAMES;
const { ServiceDelivery, SellerDelivery, Mall } = OrderDealType;

const COINS = choiceOf(flagship, '剑啸九天', GoodsTypeProperty.Coins, ServiceDelivery);
const EQUIPMENT = choiceOf(flagship, '剑啸九天', GoodsTypeProperty.Equipment, Mall);

/**
 * A stop with its own before replaces skipCallOffer instead of adding to it. The calls stop sets
 * it to undefined for that reason, so that the offer stays on screen.
 */
const page = { account: 'seller', before: skipCallOffer, shows: '您的联系电话' } as const;
const coins = { ...page, route: 'PublishGameCoins', params: COINS } as const;
const equipment = { ...page, route: 'PublishGameEquipments', params: EQUIPMENT } as const;

/**
 * The price is a button until it is pressed and a field afterwards, so the click must come before
 * the fill.
 */
async function openKeypad(app: App) {
  await app.field('数量').fill('1000');
  await app.button('价格').click();
  await app.field('价格').fill('88');
}

/**
 * Takes the last match, because the label can occur more than once on the page.
 */
async function unfoldTerms(app: App) {
  await app.button('更多选项').last().click();
}

/**
 * The shared coins and equipment objects are complete stops themselves and open their groups
 * unchanged.
 */
export const stops: Stop[] = [
  coins,
  { ...coins, variant: 'calls', before: undefined, shows: '是否开启交易电话通知' },
  { ...coins, variant: 'first-time', account: 'newcomer', shows: /我已阅读以上消息/ },
  {
    ...coins,
    variant: 'failed',
    before: (app) => app.override(publishingApi.publishShop, { code: 1, message: '系统繁忙，请稍后再试' }),
    shows: '加载失败，请稍后重试',
  },
  { ...coins, variant: 'keypad', steps: openKeypad, shows: '收费标准' },
  {
    ...coins,
    variant: 'presets',
    params: choiceOf(flagship, '烟雨江南', GoodsTypeProperty.Coins, ServiceDelivery),
    steps: pressing('已存账号信息'),
    shows: '不使用',
  },
  {
    ...coins,
    variant: 'all-rows',
    params: choiceOf(crossServer, '广东1区', GoodsTypeProperty.Coins, SellerDelivery),
    steps: pressing(/^支付押金/),
  },
  { ...coins, variant: 'edit', params: { ...COINS, isEdit: true, shopNo: GOODS.coins } },

  equipment,
  { ...equipment, variant: 'findings', steps: pressing('确认发布') },
  { ...equipment, variant: 'terms', steps: unfoldTerms, shows: '允许求降价' },
  { ...equipment, variant: 'hours', steps: pressing('方便交易时间'), shows: '自定义' },
  {
    ...equipment,
    variant: 'tip',
    // The explanation button sits among the folded terms, so these are opened first.
    async steps(app) {
      await unfoldTerms(app);
      await app.button('资金到账说明').click();
    },
    shows: '提现收费标准',
  },
  {
    ...equipment,
    variant: 'agreement',
    steps: (app) => app.role('link', '《用户服务协议》').click(),
    shows: '同意',
  },
  { ...equipment, variant: 'income', steps: pressing('明细'), shows: '商品售价' },
];
