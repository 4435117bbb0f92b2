import { generalFormApi } from '#/core/api/form/generalForm';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import { topUpOrderApi } from '#/core/api/order/topUpOrder';
import { expect, test } from '#/e2e/support/fixtures';
import { agree, expectCashier, openCoinList, press } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { FIRST_CHARGE_ACCOUNTS } from '#/sandbox/world/firstChargeAccounts';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { GOODS } from '#/sandbox/world/goods/seeds';

test.beforeEach(({ app }) => app.page.clock.install());

test('a first charge, and then two denominations of a repeat charge', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.firstCharge });
  await press(app, '立即购买');
  await app.field('收货角色').fill('慕容听雪');
  await agree(app);
  await press(app, '确认订单 ¥45.00');
  await expectCashier(app, '45.00');

  await app.navigate('GoodsListViewNew', { gameId: GAMES.mobileFlagship.Id, property: '首充类型' });
  await app.tab('续充').click();
  await app.field('首充账号').fill(FIRST_CHARGE_ACCOUNTS.renewable);
  await press(app, '立即验证');
  const count = app.field(/100元档.*数量$/);
  await press(app, /^增加.*限量典藏礼包/);
  await expect(app.text('库存只有这么多了呢')).toBeVisible();
  await count.fill('5000');
  await expect(count).toHaveValue('999');
  await count.fill('2');
  await app.field(/198元档.*数量$/).focus();
  await press(app, /^增加.*198元档/);
  await app.field('收货角色').fill('慕容听雪');
  await agree(app);

  // A count of 0 becomes 1 when its field is left. The press must not order that piece, which the user has yet to see.
  await app
    .field(/648元档.*数量$/)
    .first()
    .focus();
  await press(app, '确认订单 ¥292.42');
  await expectCashier(app, '292.42');
  expect(await app.calls(topUpOrderApi.create)).toMatchObject([
    { body: { Type: '1' } },
    { body: { Type: '2', Goods: [{ ShopId: GOODS.renewal, Count: '2' }, { Count: '1' }] } },
  ]);
});

test('mall coins are corrected onto the step, bought by amount, insured and paid', async ({ app }) => {
  await openCoinList(app);
  await app.field('购买数量').nth(1).fill('15700');
  await app.button('购买').nth(1).click();
  await expect(app.button('确认订单 ¥200.00')).toBeVisible();
  const count = app.field('购买数量').last();
  await count.fill('15650');
  await count.blur();
  await expect(app.text('购买数量必须为100的倍数')).toBeVisible();
  await expect(count).toHaveValue('15700');

  await press(app, '按金额购买', 'tab');
  await app.field('购买金额').fill('100');
  await app.field('收货角色').fill('慕容听雪');
  await expect(app.field('购买金额')).toHaveValue('100.64');
  await press(app, /^30天服务期/, 'checkbox');
  await agree(app);
  await press(app, '确认订单 ¥105.68');
  await expectCashier(app, '105.68');
  expect(await app.calls(offerOrdersApi.buy)).toMatchObject([
    { body: { BuyType: 2, Count: 100.64, InsuranceId: 'bx-30' } },
  ]);

  await payAtCashier(app);
  await app.expectRoute('BuyerOrderDetial');
});

test('coins are sold to a merchant, and the order opens without a cashier', async ({ app }) => {
  await openCoinList(app);
  const fields = [FIELDS.account, FIELDS.password, FIELDS.passwordRepeat];
  await app.override(generalFormApi.get, {
    data: fields.map((field) => ({ ...field, FldGuid: field.FldName })),
  });
  await app.page.setViewportSize({ width: 390, height: 600 });
  await app.tab('极速收货').click();
  await app.button('出货').nth(1).click();
  await press(app, /^确认出货/);
  await expect(app.text('请勾选《用户服务协议》')).toBeVisible();
  await press(app, '《用户服务协议》', 'link');
  await press(app, '同意');

  await app.field('您的联系电话').scrollIntoViewIfNeeded();
  await press(app, /^确认出货/);
  await expect(app.text(/请填写/)).toHaveCount(4);
  await expect(app.field('出货角色名称')).toBeInViewport({ ratio: 1 });
  await app.field('出货角色名称').fill('慕容听雪');
  await press(app, '交易方式');
  await press(app, '摆摊交易', 'radio');
  await press(app, '主城仓库', 'radio');
  await app.field('游戏账号').fill('tingxue');
  await app.field('游戏密码').fill('secret');
  await app.field('确认密码').fill('secreT');
  await press(app, /^确认出货/);
  await expect(app.text('两次输入的密码不一致，请重新输入')).toBeVisible();
  await app.field('确认密码').fill('secret');

  await app.field('出货数量').last().fill('');
  await press(app, '确认出货 ¥0.00');
  await expect(app.text('请输入出货数量')).toBeVisible();
  await press(app, '确认出货 ¥19.51');
  await app.expectRoute('BuyerOrderDetial');
  await expect(app.text(/摆摊交易/).last()).toBeVisible();
  expect(await app.calls(offerOrdersApi.ship)).toMatchObject([
    { body: { Count: 2000, TradeType: '摆摊交易' } },
  ]);
});
