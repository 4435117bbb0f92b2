import { receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { listOnServer } from '#/e2e/support/goodsList';
import { fillIn, offerRow, pickGoods } from '#/e2e/support/merchantOffers';
import { letThrottlesPass } from '#/e2e/support/ordering';
import { pick } from '#/e2e/support/pickers';
import { choosePictures } from '#/e2e/support/pictures';
import { scrollUntil } from '#/e2e/support/scrolling';
import { OFFERS } from '#/sandbox/world/goods/offers';

test.beforeEach(async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'merchant' });
});

test('a long list goes on after a page has failed, and shows the tab that was pressed last', async ({
  app,
}) => {
  await app.navigate('ReceivingStoreManagement');
  const rejected = offerRow(app, '98.0000万金');
  await expect(rejected.text('收货价格与市场价相差过大，请重新发布')).toBeVisible();
  await expect(rejected.row.getByRole('button')).toHaveText(['删除']);

  await app.override(receivingOffersApi.list, { code: 1, message: '系统繁忙', times: 1 });
  await scrollUntil(app, () => expect(app.text('没有更多了')).toBeVisible({ timeout: 500 }));
  const pages = (await app.calls(receivingOffersApi.list)).map(({ query }) => query.PageIndex);
  expect(pages.slice(0, 3)).toEqual(['1', '2', '2']);

  await app.override(receivingOffersApi.list, { delayMs: 1000, times: 1 });
  await app.tab('正在收货').click();
  await app.tab('商品下架').click();
  await expect(rejected.row).toBeVisible();
  await app.settle();
  await expect(rejected.row).toBeVisible();
});

test('a press ends on the offer where it began, though the list moves up meanwhile', async ({ app }) => {
  await app.navigate('ReceivingStoreManagement');
  const first = app.page.getByTestId(`offer-${OFFERS.receivingOffShelf}`);
  const pressed = app.page.getByTestId(`offer-${OFFERS.receivingWithoutTerms}`);
  await pressed.getByRole('button', { name: '删除' }).hover();
  await app.override(receivingOffersApi.list, { delayMs: 500, times: 1 });
  await first.getByRole('button', { name: '删除' }).press('Enter');
  await app.page.mouse.down();
  await expect(first).toHaveCount(0);
  await app.page.mouse.up();
  await expect(pressed).toHaveCount(0);
});

test('a merchant fills in what customer service needs, and hands an offer over', async ({ app }) => {
  await app.navigate('MemberShoppingMall');
  await app.tab('正在出售').click();
  const offer = offerRow(app, '62.0000万金');
  await offer.trusteeship.click();
  await expect(app.text('请先进行托管设置')).toBeVisible();

  await offer.button('托管设置').click();
  await fillIn(app, { 游戏账号: '揽月 shop', 游戏密码: 'Qf#2025jian' });
  for (const [row, option] of ['机械师', '20点至22点'].entries()) {
    await app.button('选择其他>').nth(row).click();
    await app.role('radio', option).click();
  }
  await app.button('角色所在区服').click();
  await pick(app, '广东区', '广东1区');
  await app.button('互通区服').click();
  await app.role('dialog').getByRole('radio').first().click();
  await choosePictures(app, () => app.button('上传角色截图').click());
  await app.button('保存').click();
  await expect(app.text('账号文本未正确填写')).toBeVisible();
  await app.field('游戏账号').fill('lanyue_shop');
  await app.button('保存').click();
  await expect(app.text('托管设置成功，即将返回商城商品页面')).toBeVisible();
  await wait(app, 3000);

  await app.expectRoute('MemberShoppingMall');
  await app.settle();
  await offer.trusteeship.click();
  await expect(offer.trusteeship).toBeChecked();
  await offer.button('托管设置').click();
  await expect(app.field('游戏账号')).toHaveValue('lanyue_shop');
  await expect(app.text('机械师')).toBeVisible();
  await expect(app.text('广东区/广东1区')).toBeVisible();
});

test('an offer stays in trusteeship while its price changes, and buyers see the new one', async ({ app }) => {
  await app.navigate('MemberShoppingMall');
  await app.tab('正在出售').click();
  const offer = offerRow(app, '76.0000万金');
  await scrollUntil(app, () => expect(offer.trusteeship).toBeChecked({ timeout: 500 }));
  await offer.button('下架').click();
  await expect(offer.row).toBeHidden();
  await app.tab('商品下架').click();
  await scrollUntil(app, () => expect(offer.row).toBeVisible({ timeout: 500 }));
  await offer.button('编辑').click();
  await fillIn(app, { 库存: '8000', 单价: '131' });
  await app.role('radio', '正在出售').click();
  await app.button('保存').click();

  await app.tab('正在出售').click();
  const changed = offerRow(app, '131.0000万金');
  await scrollUntil(app, () => expect(changed.trusteeship).toBeChecked({ timeout: 500 }));
  await expect(changed.text('8000万金')).toBeVisible();
  await app.navigate('GoodsListViewNew', listOnServer('游戏币'));
  await expect(app.text('1元=131.0000万金')).toBeVisible();
});

test('a resting merchant adds coupons, takes them off the shelf, changes and deletes them', async ({
  app,
}) => {
  await app.navigate('MerchantManagerCenter', { merchantType: MerchantType.CouponMall });
  await app.role('switch', '营业状态').click();
  await app.button('确定').click();
  await expect(app.text('休息中')).toBeVisible();
  await app.button(/^点券商城商品管理/).click();
  // The new offer is added at the top, so the list has to scroll back up to it.
  await scrollUntil(app, () => expect(app.text('没有更多了')).toBeVisible({ timeout: 500 }));

  await app.button('添加').click();
  await pickGoods(app, '点券');
  await fillIn(app, { 库存: '500', 单价: '9' });
  await app.button('确定添加').click();
  const offer = offerRow(app, '9.0000点券');
  await offer.button('下架').click();
  await expect(offer.text('商品下架')).toBeVisible();

  await offer.button('编辑').click();
  await app.field('单价').fill('8');
  await app.button('保存').click();
  const changed = offerRow(app, '8.0000点券');
  await changed.button('上架').click();
  await expect(changed.text('正在出售')).toBeVisible();
  await letThrottlesPass(app);
  await changed.button('删除').click();
  await expect(changed.row).toBeHidden();
});
