import { mallOffersApi } from '#/core/api/goods/merchantOffers';
import { expect, test } from '#/e2e/support/fixtures';
import { listOnServer } from '#/e2e/support/goodsList';
import { fillIn, offerRow, pickGoods, SERVER } from '#/e2e/support/merchantOffers';
import { letThrottlesPass } from '#/e2e/support/ordering';

test.beforeEach(async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'merchant' });
});

test('a merchant says how it takes some goods and offers to take them, and sellers find the offer', async ({
  app,
  seller,
}) => {
  await app.navigate('ReceivingStoreManagement');
  await app.button('添加').click();
  await pickGoods(app, '灵石', '上品灵石', ...SERVER);
  await app.expectRoute('NoReceiveSetting', { goodsTypeIdName: '上品灵石' });
  await fillIn(app, { 交易地点1: '主城仓库', 交易地点2: '新手村驿站' });
  await app.role('checkbox', '当面').click();
  await app.button('下一步').click();

  await app.expectRoute('AddReceiveGoods');
  await fillIn(app, { 收货数量: '9000', 单价: '7', 最小收货量: '10', 最大收货量: '500' });
  await expect(app.text('1个=0.1428元')).toBeVisible();
  await app.button('确定添加').click();
  await expect(app.text('添加成功')).toBeVisible();
  await app.expectRoute('ReceivingStoreManagement');
  await expect(offerRow(app, '7.0000个').text('正在收货')).toBeVisible();

  await seller.navigate('GoodsListViewNew', listOnServer('灵石'));
  await expect(seller.text('1元=7.0000个')).toBeVisible();
});

test('an offer leaves the shelf and returns at a new price, its places and hours change, and it is deleted', async ({
  app,
}) => {
  await app.navigate('ReceivingStoreManagement');
  const former = offerRow(app, '96.5000万金');
  await former.button('上架').click();
  await expect(app.text('上架成功！')).toBeVisible();
  await letThrottlesPass(app);
  await former.button('下架').click();
  await expect(app.text('下架成功！')).toBeVisible();
  await former.button('编辑').click();
  await fillIn(app, { 单价: '111', 最小收货量: '30000' });
  await app.role('radio', '正在收货').click();
  await app.button('保存').click();
  await expect(app.text('最小收货量不能大于最大收货量')).toBeVisible();
  await app.field('最小收货量').fill('600');
  await app.button('保存').click();
  await expect(app.text('编辑成功！')).toBeVisible();
  const offer = offerRow(app, '111.0000万金');
  await offer.button('收货设置').click();
  await app.field('交易地点1').fill('云海码头');
  await app.role('checkbox', '拍卖').click();
  await app.button(/^交易时间/).click();
  const start = app.role('dialog').getByLabel('开始时间');
  await start.press('ArrowDown');
  await expect(start.getByRole('radio', { name: '09:00' })).toBeChecked();
  await app.role('dialog').getByRole('button', { name: '确定' }).click();
  await app.button('确定').click();
  await expect(app.text('保存成功')).toBeVisible();
  await offer.button('收货设置').click();
  await expect(app.field('交易地点1')).toHaveValue('云海码头');
  await expect(app.role('checkbox', '拍卖')).toBeChecked();
  await expect(app.button('交易时间 09:00-24:00')).toBeVisible();

  await app.navigate('GoodsListViewNew', listOnServer('游戏币'));
  await app.tab('极速收货').click();
  await expect(app.text('1元=111.0000万金')).toBeVisible();

  await app.navigate('ReceivingStoreManagement');
  await offer.button('删除').click();
  await expect(app.text('已删除！')).toBeVisible();
  await expect(offer.row).toBeHidden();
});

test('a mall offer is added once, at a price that the merchant has seen, unless the merchant is suspended', async ({
  app,
}) => {
  await app.navigate('AddMemberShppingGoods');
  await pickGoods(app, '游戏币', ...SERVER);
  await app.button('交易方式 请选择').click();
  await app.role('radio', '邮寄交易').click();
  await fillIn(app, { 库存: '8000', 单价: '0' });
  // The press ends the editing of the price, and rejects a price of 0.
  await app.button('确定添加').click();
  await expect(app.field('单价')).toHaveValue('');
  await expect(app.text('请输入商品出售单价')).toBeVisible();
  await app.field('单价').fill('123.4');
  await app.button('确定添加').dblclick();
  await expect(app.text('添加成功')).toBeVisible();
  expect(await app.calls(mallOffersApi.add)).toHaveLength(1);

  await app.navigate('GoodsListViewNew', listOnServer('游戏币'));
  await expect(app.text('1元=123.4000万金')).toHaveCount(1);

  await app.navigate('AddCouponGoods');
  await pickGoods(app, '点券');
  await fillIn(app, { 库存: '500', 单价: '9' });
  await app.act('suspend-merchant', { merchant: 'merchant/11' });
  await app.button('确定添加').click();
  await expect(app.text('您没有商家权限或暂停营业中！')).toBeVisible();
  await expect(app.field('单价')).toHaveValue('9');
  await app.expectRoute('AddCouponGoods');
});
