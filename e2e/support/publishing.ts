import { expect } from '@playwright/test';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import type { App } from './app';
import { wait } from './clock';
import { press } from './ordering';
import { choosePictures } from './pictures';

/** The password of the game account that is handed over with the goods. */
export const GAME_PASSWORD = 'Fx#2025';

/** Skips the offer of phone calls, which each seller gets once. */
export const skipCallOffer = (app: App) =>
  app.override(sellerSettingsApi.voiceNotify, { data: { HasPoppedUp: true } });

/** Closes the notice that a new seller gets whenever a form opens. Needs `app.page.clock` installed. */
export async function readFraudNotice(app: App) {
  await expect(app.button(/^我已阅读以上消息/)).toBeVisible();
  await wait(app, 10_000);
  await app.button('我已阅读以上消息').click();
}

/** The same, and accepts the phone calls that are offered the first time. */
export async function readSellerNotices(app: App) {
  await readFraudNotice(app);
  await app.button('交易时电话通知我').click();
}

export async function enterPrice(app: App, price: string) {
  await app.button('价格').click();
  await app.field('价格').fill(price);
  await app.field('价格').press('Enter');
  await expect(app.field('价格')).toBeHidden();
}

/** Fills in what the form asks about a piece of equipment. */
export async function stateAttributes(app: App) {
  await app.button('品质').click();
  await app.role('checkbox', '传说').click();
  await app.button('确定').click();
  await app.field('强化').fill('+15');
  await app.field('等级').fill('80');
  await app.role('radio', '未绑定').click();
}

/** Fills in all that a piece of equipment with a short account form needs, but for the pictures. */
export async function fillInEquipment(app: App, price = '268') {
  await stateAttributes(app);
  await app.field('商品标题').fill('+15 霜华长剑');
  await enterPrice(app, price);
  await app.field('游戏账号').fill('feixue99');
  await app.field('游戏密码').fill(GAME_PASSWORD);
  await app.role('checkbox', '同意用户服务协议').click();
}

export const addPictures = (app: App, count: number) =>
  choosePictures(app, () => app.button('上传商品图片').click(), count);

/** Makes the choices about a role in an account form that has every kind of row. */
export async function chooseRole(app: App) {
  await app.button('角色职业').click();
  await app.role('radio', '吟游诗人').click();
  await app.button('角色所在区服').click();
  await app.role('radio', '北京区').click();
  await press(app, '北京2区', 'radio');
}

/** Fills in all that a form for coins needs: 1000 of them for 88 yuan. */
export async function fillInCoins(app: App) {
  await app.role('radio', '当面交易').click();
  await app.field('数量').fill('1000');
  await enterPrice(app, '88');
  await app.field('游戏账号').fill('feixue99');
  await app.field('游戏密码').fill(GAME_PASSWORD);
  await app.role('checkbox', '同意用户服务协议').click();
}

export async function answerQuestion(app: App, answer = '拒绝，并向平台客服核实') {
  await app.role('radio', answer).click();
  await app.button('确定').click();
}
