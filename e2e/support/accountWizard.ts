// Fills in the pages of the account wizard, also what is optional. `app.page.clock` must be installed.
import { expect } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { press } from '#/e2e/support/ordering';
import { choosePictures } from '#/e2e/support/pictures';

/** Fills in the attributes, one of them from the list of the options that its row doesn't show. */
export async function describeAccount(app: App) {
  await app.button('选择其他>').click();
  await app.field('搜索').fill('圣盾');
  await app.role('dialog').getByRole('checkbox', { name: '圣盾' }).click();
  await app.back();
  await expect(app.role('dialog')).toBeHidden();
  await app.field('等级').fill('110');
  await app.field('战力').fill('186万');
  await app.role('radio', '女角色').click();
  await app.role('radio', '可换绑').click();
  await app.field('商品标题').fill('【110级圣盾】六件神话毕业装');
}

export async function addPictures(app: App) {
  await choosePictures(app, () => app.button('上传商品图片').click(), 2);
  await expect(app.button(/^删除第\d张商品图片$/)).toHaveCount(2);
}

/** The account's number comes last: leaving its field checks whether other goods have the same account. */
export async function identifyAccount(app: App, number: string) {
  await app.field('游戏密码').fill('Fx#2025');
  await app.role('radio', '使用常用电话').click();
  await app.field('游戏账号').fill(number);
}

/** Offers the transfer of ownership and one service. */
export async function offerExtras(app: App) {
  await app.role('switch', '是否支持过户').click();
  await app.field('实名人姓名').fill('何雨辰');
  await app.role('switch', '换绑协助服务').click();
  await app.field('换绑手机号').fill('13800001234');
}

export async function setTerms(app: App) {
  await app.role('checkbox', /^30天服务期/).click();
  await app.button('选择其他有效天数>').click();
  await press(app, '7天', 'radio');
  await app.role('checkbox', '同意用户服务协议').click();
}
