/*
 * Covers the form that has the whole publication on one page, first for a new account and then for
 * one being edited. The new one is filled from empty to complete, with the complaints counted
 * before and after, and no publishing request may be sent. The edited one is only opened, to see
 * its stored values in the fields.
 */
import { publishingApi } from '#/core/api/goods/publishing';
import { EDITED_ACCOUNT, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { press } from '#/e2e/support/ordering';
import { choosePictures } from '#/e2e/support/pictures';
import { chooseRole, enterPrice, skipCallOffer } from '#/e2e/support/publishing';

/**
 * Fills the rows about the login, the role and the server, including the role's own screenshot.
 */
async function stateAccount(app: App) {
  await app.field('游戏账号').fill('feixue99');
  await app.field('游戏密码').fill('Fx#2025');
  await chooseRole(app);
  await app.button('互通区服').click();
  await app.role('radio', '无互通区服').click();
  await choosePictures(app, () => app.button('上传角色截图').click());
}

test('an account is checked on one page until nothing is missing, and nothing is published', async ({
  app,
}) => {
  await app.page.clock.install();
  await app.open({ account: 'seller' });
  await skipCallOffer(app);
  await app.navigate('PublishGameAccount', NEW_ACCOUNT.everyRow);
  // Scrolling to the end first gives the later viewport check its meaning: the page itself must
  // bring the first missing row back into view.
  await app.button('更多选项').last().scrollIntoViewIfNeeded();
  await press(app, '确认发布');
  // Both counts depend on the rows that `everyRow` shows, so a row added there changes them.
  await expect(app.text('请填写')).toHaveCount(6);
  await expect(app.text('请上传')).toHaveCount(2);
  await expect(app.button('职业')).toBeInViewport({ ratio: 1 });

  await app.button('职业').click();
  await app.field('搜索').fill('剑');
  await app.role('checkbox', '剑客').click();
  await app.button('确定').click();
  await app.field('等级').fill('80');
  await app.field('战力').fill('一百二十万');
  await app.role('radio', '男角色').click();
  await app.role('radio', '可二次实名').click();
  await app.button('商品标题').click();
  await app.field('商品标题').fill('满级剑客，全身神话');
  await app.field('商品标题').press('Enter');
  await enterPrice(app, '268');
  await choosePictures(app, () => app.button('上传自行截图').click());
  await stateAccount(app);
  await app.button('更多选项').first().click();
  // Works without `first()` only because one such button is left after the press above; Playwright
  // refuses to click when two match.
  await app.button('更多选项').click();
  await expect(app.role('switch', '允许求降价')).toBeChecked();
  await expect(app.role('switch', '指定买家购买')).toBeHidden();
  // The deposit changes the final button from '确认发布' to '支付押金'.
  await app.role('switch', '押金赔付').click();
  await expect(app.text('¥5.00')).toBeVisible();
  await press(app, '支付押金');
  // Joins both kinds of complaint, so zero means that neither is left.
  await expect(app.text('请填写').or(app.text('请上传'))).toHaveCount(0);
  await expect(app.button('商品标题')).toHaveText('满级剑客，全身神话');
  expect(await app.calls(publishingApi.add)).toHaveLength(0);
  await app.expectRoute('PublishGameAccount');

  await app.back();
  await app.navigate('PublishGameAccount', EDITED_ACCOUNT.plain);
  await expect(app.button('商品标题')).toHaveText(/^【110级剑客】/);
  await expect(app.button('价格')).toHaveText('1280.00');
  await expect(app.button('职业')).toHaveText(/剑客/);
  await expect(app.field('等级')).toHaveValue('110');
  await expect(app.field('战力')).toHaveValue('186万');
  await expect(app.role('radio', '女角色')).toBeChecked();
  // A delete button for the fifth picture shows that at least five stored pictures were loaded.
  await expect(app.button('删除第5张商品图片')).toBeVisible();
  await expect(app.field('游戏账号')).not.toHaveValue('');
  await expect(app.role('switch', '是否支持过户')).toBeHidden();
});
