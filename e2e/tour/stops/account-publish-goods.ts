/*
 * Pictures the first page of publishing, whose form follows from the `info` it is given: a new
 * account, one being edited, or a piece of equipment. The stops spread `page` first, so a key
 * written after it replaces the shared one whole. Their steps just scroll or press one button, and
 * nothing is filled in.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { EDITED_ACCOUNT, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { skipCallOffer } from '#/e2e/support/publishing';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';

const page = {
  route: 'PublishAccountEquipmentFirstPage',
  account: 'seller',
  before: skipCallOffer,
  shows: '商品标题',
} as const;

const material = choiceOf(
  GAMES.flagship,
  '剑啸九天',
  GoodsTypeProperty.Equipment,
  OrderDealType.ServiceDelivery,
);

/** Shows the rows at the page's end. */
const scrollTo = (text: string) => (app: App) => app.text(text).scrollIntoViewIfNeeded();

/**
 * The first stop has no steps, so `stopOfRoute` prefers it to those that scroll or press.
 */
export const stops: Stop[] = [
  { ...page, params: { info: NEW_ACCOUNT.plain } },
  {
    ...page,
    params: { info: NEW_ACCOUNT.scanned },
    variant: 'official',
    steps: scrollTo('去扫码授权'),
    shows: '去扫码授权',
  },
  { ...page, params: { info: EDITED_ACCOUNT.plain }, variant: 'edit', steps: scrollTo('截图认证') },
  { ...page, params: { info: material }, variant: 'equipment' },
  {
    ...page,
    params: { info: NEW_ACCOUNT.plain },
    variant: 'tip',
    steps: pressing('截图认证说明'),
    shows: '查看详情',
  },
  {
    ...page,
    account: 'buyer',
    params: { info: NEW_ACCOUNT.everyRow },
    variant: 'qq-login',
    shows: '您的账户已绑定QQ登录',
  },
  {
    ...page,
    params: { info: NEW_ACCOUNT.plain },
    variant: 'failed',
    // Replaces the `before` of `page`, so it has to skip the call offer itself. The failure shows
    // without any press, once the screen has loaded.
    async before(app) {
      await skipCallOffer(app);
      await app.override(publishingApi.publishShop, { code: 1, message: '系统繁忙，请稍后再试' });
    },
    shows: '加载失败，请稍后重试',
  },
];
