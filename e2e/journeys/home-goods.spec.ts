/*
 * Drives the app through buying goods from Home and through the favourites list, checking what is
 * drawn, which route is open and what was sent to the API. Each test opens the app for itself,
 * either with a named account or as a visitor who logs in on the way. Long lists are handled by a
 * scroll helper that brings a late text into view before the test goes on.
 */
import { collectionApi } from '#/core/api/goods/collection';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByCode } from '#/e2e/support/login';
import { GOODS } from '#/sandbox/world/goods/seeds';

/** A list draws its rows, and finds its end, only as it is scrolled. */
async function scrollTo(app: App, text: string) {
  await app.page.mouse.move(180, 400);
  // One turn of the wheel may end before new rows are drawn, so the turn and the check are
  // repeated together. The short timeout keeps a failed round from holding up the next turn.
  await expect(async () => {
    await app.page.mouse.wheel(0, 5000);
    await expect(app.text(text)).toBeInViewport({ timeout: 500 });
  }).toPass();
}

test('a visitor follows the red packets to the login, finds their last search and buys coins', async ({
  app,
}) => {
  await app.open();
  await app.button('注册领取新人红包').click();
  await app.expectRoute('Login', { isShowCode: true });
  const { phone } = await app.account('buyer');
  await logInByCode(app, phone);

  await expect(app.tab('猜你喜欢')).toHaveAttribute('aria-selected', 'true');
  await expect(app.button('注册领取新人红包')).toBeHidden();
  await expect(app.button('立即登录')).toBeHidden();

  await scrollTo(app, '查看更多商品');
  await app.button('查看更多商品').click();
  await app.expectRoute('GoodsListViewNew', {
    gameId: 'G101',
    gameRoute: '1011-10111',
    isLastLy: true,
    advancedFilter: 'n-100-n-n-n',
  });

  await app.navigate('Home');
  await app.tab('铁血远征').click();
  await app.button('购买').first().click();
  await app.expectRoute('OrdinaryOrderSureModal', { shopNumber: expect.any(String), goodsVersion: 1 });
});

test('a frozen user cannot buy coins from Home', async ({ app }) => {
  await app.open({ account: 'frozen' });
  await app.tab('铁血远征').click();
  await app.button('购买').first().click();
  await expect(app.text('您的账户购买商品功能已被冻结！')).toBeVisible();
  await expect(app.text('账户异常，暂不支持购买')).toBeVisible();
});

test('goods are collected, and the favourites are paged, ticked and cancelled', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
  await app.button('收藏').click();
  await expect(app.button('已收藏')).toBeVisible();
  await app.back();

  await app.button('收藏').click();
  await expect(app.text(/【110级剑客】186万战力/)).toBeVisible();
  await scrollTo(app, '没有更多了');

  await app.button('管理').click();
  await app.role('checkbox', '全选').click();
  await app.role('checkbox', /^选择/).last().click();
  await expect(app.role('checkbox', '全选')).not.toBeChecked();
  await app.button('取消收藏').click();
  await app.button('确定').click();

  await expect(app.text('已取消收藏')).toBeVisible();
  await expect(app.text(/^库存\d+件$/)).toHaveCount(1);
  // Ticking everything and then unticking the last goods leaves 25 numbers in the request. With
  // the one row still shown above, the list held 26.
  expect((await app.calls(collectionApi.remove)).at(-1)?.body).toHaveProperty('ShopNumberList.length', 25);
});
