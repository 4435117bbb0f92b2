/*
 * Follows saved game accounts from their creation in a publishing form to their reuse. A preset
 * can be edited, moved to another server or sold from, and selling opens the form that fits its
 * goods type, or the mobile site for accounts. The first test makes its own preset, while the
 * other two rely on those the seller already has. The tests pick presets by their place in the
 * list, so its order matters.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { pick } from '#/e2e/support/pickers';
import { answerQuestion, enterPrice, skipCallOffer } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';

/**
 * Enters through the mobile site, so that the link inside the web view must bring the user to the
 * app's own page.
 */
async function openPresets(app: App) {
  await app.openURL('https://m.velmora.test/#/gift_shop');
  await app.frame().getByRole('link', { name: '快速发布设置' }).click();
  await app.expectRoute('QuickPublishSet');
}

test.beforeEach(({ app }) => app.page.clock.install());

test('a saved account is corrected and sold from again, and an outdated one goes', async ({ app }) => {
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  // Gives the form its complete choice of game, server, goods type and trade way, so the chooser
  // can be skipped.
  const coins = choiceOf(GAMES.flagship, '烟雨江南', GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery);
  await app.navigate('PublishGameCoins', coins);
  await app.role('radio', '当面交易').click();
  await app.field('数量').fill('1000');
  await enterPrice(app, '88');
  // Makes the publication save the account as well; the preset list is expected to show it
  // afterwards.
  await app.role('switch', '保存账号信息').click();
  await app.field('游戏账号').fill('feixue99');
  await app.field('游戏密码').fill('Fx#2025');
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsPublishListController');

  await openPresets(app);
  await expect(app.text('feixue99')).toBeVisible();
  // Both the edit and the sale below take the first entry, so the corrected preset must stay on
  // top of the list.
  await app.button('编辑').first().click();
  await app.field('游戏账号').fill('feixue100');
  await app.button('保存').click();
  await app.expectRoute('QuickPublishSet');
  await expect(app.text('feixue100')).toBeVisible();
  await app.button('出售').first().click();
  await expect(app.field('游戏账号')).toHaveValue('feixue100');

  await app.button('已存账号信息').click();
  // An outdated preset can still be tapped, but instead of filling in the form it brings up the
  // question whether to delete it.
  await app.role('radio', /tingxue0310/).click();
  await expect(app.text('记录已失效，是否删除')).toBeVisible();
  await app.button('删除').click();
  // The list is opened anew, so the check shows what is left after the deletion.
  await app.button('已存账号信息').click();
  await expect(app.role('radio', /tingxue0310/)).toBeHidden();
  // The form still has the preset with which it was opened.
  await expect(app.role('radio', /feixue100/)).toBeChecked();
});

test('a seller moves a preset to another server, and publishes from it', async ({ app }) => {
  await app.open({ account: 'seller' });
  await openPresets(app);
  await app.button('编辑').first().click();
  // Waits until the saved values have arrived. Anything typed earlier could be overwritten by
  // them.
  await expect(app.field('游戏账号')).not.toHaveValue('');

  await app.button(/^游戏区服/).click();
  await pick(app, '网络游戏', '苍穹剑歌', '电信一区', '剑啸九天');
  await app.button('确定').click();
  // A goods type chosen for the old server doesn't carry over, so saving is blocked until one is
  // picked again.
  await expect(app.button('保存')).toBeDisabled();
  await app.button(/^商品类型/).click();
  await pick(app, '装备', '武器');
  await app.button('确定').click();
  await app.role('radio', '客服代发').click();
  await app.field('游戏账号').fill('moved2025');
  await app.field('游戏密码').fill('Secret#1');
  await app.button('保存').click();

  await app.expectRoute('QuickPublishSet');
  await expect(app.text('moved2025')).toBeVisible();
  await app.button('出售').first().click();
  // The new goods type decides the form. The pattern asks for one character at least, so any
  // preset id will do as long as there is one.
  await app.expectRoute('PublishGameEquipments', {
    goodsTypeName: '装备',
    quickPublishId: expect.stringMatching(/./),
  });
});

test('an account preset leads to the mobile site, which lists the goods', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('QuickPublishSet');
  // Counting starts at zero, so this is the third preset, which must be one for an account.
  await app.button('出售').nth(2).click();
  await app.expectRoute('webView');
  await expect(app.frame().getByText('青锋小铺', { exact: true })).toBeVisible();
  await app.frame().getByPlaceholder('商品标题').fill('满级法师，全套时装');
  await app.frame().getByLabel('价格').fill('888');
  await app.frame().getByRole('button', { name: '发布' }).click();
  await expect(app.frame().getByText(/发布成功/)).toBeVisible();
});
