import { collectionApi } from '#/core/api/goods/collection';
import { expect, test } from '#/e2e/support/fixtures';

test('a login brings the last search to Home, from where coins are bought', async ({ app }) => {
  await app.open();
  await app.signIn('buyer');
  await expect(app.tab('猜你喜欢')).toHaveAttribute('aria-selected', 'true');

  await expect(async () => {
    await app.page.mouse.move(180, 400);
    await app.page.mouse.wheel(0, 20_000);
    await expect(app.button('查看更多商品')).toBeInViewport({ timeout: 1000 });
  }).toPass();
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

test('favourites are paged, ticked and cancelled', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('MyCollection');
  await expect(app.text('已失效')).toBeVisible();
  await app.page.mouse.move(180, 400);
  await expect(async () => {
    await app.page.mouse.wheel(0, 5000);
    await expect(app.text('没有更多了')).toBeVisible({ timeout: 500 });
  }).toPass();

  await app.button('管理').click();
  await app.role('checkbox', '全选').click();
  await app.role('checkbox', /^选择/).last().click();
  await expect(app.role('checkbox', '全选')).not.toBeChecked();
  await app.button('取消收藏').click();
  await app.button('确定').click();

  await expect(app.text('已取消收藏')).toBeVisible();
  await expect(app.text(/^库存\d+件$/)).toHaveCount(1);
  expect((await app.calls(collectionApi.remove)).at(-1)?.body).toHaveProperty('ShopNumberList.length', 24);
});
