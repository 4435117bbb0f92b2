/*
 * Buys coins from mall offers and ships coins to a merchant without leaving the list for a detail
 * page, checking that the typed quantity reaches the confirmation. Offers that have changed or are
 * full are pressed in between, and must answer with a message and leave the list usable. A second
 * test checks the layout of a large amount.
 */
import { expect, test } from '#/e2e/support/fixtures';
import { openCoinList } from '#/e2e/support/ordering';
import { OFFERS } from '#/sandbox/world/goods/offers';

test('coins are bought from the mall and shipped to a merchant, straight from the list', async ({ app }) => {
  await openCoinList(app);

  const quantity = app.field('购买数量').nth(1);
  await quantity.fill('1050');
  await quantity.blur();
  // 1050 is no multiple of 100, so leaving the field lowers it to 1000 and tells the buyer once.
  await expect(app.text('购买数量必须是100的倍数！')).toHaveCount(1);
  await expect(quantity).toHaveValue('1000');

  await quantity.fill('15700');
  await expect(app.text('¥200')).toBeVisible();
  await app.button('购买').nth(1).click();
  await app.expectRoute('ShopMallOrderSureModal', {
    shopNumber: OFFERS.mallWithStep,
    minJsNum: 100,
    goodsNum: '15700',
  });
  await expect(app.button('确认订单 ¥200.00')).toBeVisible();

  await app.back();
  await app.button('购买').nth(5).click();
  await expect(app.text('商品已被卖家编辑')).toBeVisible();
  await app.tab('极速收货').click();
  await app.button('出货').nth(2).click();
  await expect(app.text('收货数量已满或已下架')).toBeVisible();
  await app.button('出货').first().click();
  await app.expectRoute('ShippingOrderSureNewModal', {
    goodsInfo: { ShopNumber: OFFERS.receiving },
    goodsNum: '1000',
  });
  await expect(app.button(/^确认出货/)).toBeVisible();
});

test('a small phone shows the whole amount of a large quantity', async ({ app }) => {
  await app.page.setViewportSize({ width: 320, height: 640 });
  await openCoinList(app);

  await app.field('购买数量').first().fill('999999999');
  const amount = app.text(/^¥\d{8}\.\d\d$/);
  // The difference is zero only if no part of the text overflows its box.
  expect(await amount.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
});
