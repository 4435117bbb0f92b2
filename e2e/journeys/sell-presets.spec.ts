import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';

const SITE = 'https://m.velmora.test';

/** Takes options of a picker, which drops taps while it loads, and within a second of the last. */
async function pick(app: App, ...names: string[]) {
  for (const name of names) {
    await app.role('radio', name).click();
    await app.settle();
    await wait(app, 1000);
  }
  await app.button('确定').click();
}

test.beforeEach(({ app }) => app.page.clock.install());

test('a seller moves a preset to another server, and publishes from it', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.openURL(`${SITE}/#/gift_shop`);
  await app.frame().getByRole('link', { name: '快速发布设置' }).click();
  await app.expectRoute('QuickPublishSet');
  await app.button('编辑').first().click();
  await expect(app.field('游戏账号')).not.toHaveValue('');

  await app.button(/^游戏区服/).click();
  await pick(app, '网络游戏', '苍穹剑歌', '电信一区', '剑啸九天');
  await expect(app.button('保存')).toBeDisabled();
  await app.button(/^商品类型/).click();
  await pick(app, '装备', '武器');
  await app.role('radio', '客服代发').click();
  await app.field('游戏账号').fill('moved2025');
  await app.field('游戏密码').fill('Secret#1');
  await app.button('保存').click();

  await app.expectRoute('QuickPublishSet');
  await expect(app.text('moved2025')).toBeVisible();
  await app.button('出售').first().click();
  await app.expectRoute('PublishGameEquipments', {
    goodsTypeName: '装备',
    quickPublishId: expect.stringMatching(/./),
  });
});

test('an account preset leads to the mobile site, which lists the goods', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('QuickPublishSet');
  await app.button('出售').nth(2).click();
  await app.expectRoute('webView');
  await expect(app.frame().getByText('青锋小铺', { exact: true })).toBeVisible();
  await app.frame().getByPlaceholder('商品标题').fill('满级法师，全套时装');
  await app.frame().getByLabel('价格').fill('888');
  await app.frame().getByRole('button', { name: '发布' }).click();
  await expect(app.frame().getByText(/发布成功/)).toBeVisible();
});
