/*
 * Takes orders through the confirmation screen in a browser, against the sandbox's goods and
 * accounts, mostly as far as the cashier. The total is read from the name of the confirm button,
 * so price checks need no access to the app's state. What was sent is judged from the recorded
 * create calls, whose form values carry field ids and are first translated into field names. Some
 * tests also change the sandbox midway, for example by freezing an account or editing goods.
 */
import type { Route } from '@playwright/test';
import { FormObjectType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { type CreateOrderRequest, createOrderApi } from '#/core/api/order/createOrder';
import type { App } from '#/e2e/support/app';
import { bidOf, NEW_BID } from '#/e2e/support/bids';
import { expect, test } from '#/e2e/support/fixtures';
import { agree, expectCashier, letThrottlesPass, press } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures } from '#/e2e/support/pictures';
import { passRealName } from '#/e2e/support/realName';
import { expectServiceChat } from '#/e2e/support/serviceChat';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { FULL_FORMS_GAME, fieldOf, formOf } from '#/sandbox/world/forms/forms';
import { GOODS } from '#/sandbox/world/goods/seeds';

/**
 * Matches the start of the name, since the amount behind it changes with count, coupon and
 * insurance.
 */
const confirm = (app: App) => press(app, /^确认订单/);
const expectTotal = (app: App, total: string) => expect(app.button(`确认订单 ¥${total}`)).toBeVisible();

/**
 * Enters by route, without the goods' page. Waiting for the contact phone makes sure that the form
 * is there before a test fills its first field.
 */
async function openOrder(app: App, shopNumber: string, account = 'buyer') {
  await app.open({ account });
  await app.navigate('OrdinaryOrderSure', { shopNumber, goodsVersion: 1 });
  await expect(app.field('您的联系电话')).toBeVisible();
}

/**
 * The field's name forms both labels: 角色截图 gives 上传角色截图 and then 删除角色截图. The delete button is the
 * sign that the picture has arrived in the form.
 */
async function upload(app: App, field: string) {
  await choosePictures(app, () => press(app, `上传${field}`));
  await expect(app.button(`删除${field}`)).toBeVisible();
}

/**
 * Call it after an order has been sent. Without a recorded call the result is undefined in spite
 * of the cast, and destructuring it throws.
 */
const lastOrder = async (app: App) =>
  (await app.calls(createOrderApi.common)).at(-1)?.body as CreateOrderRequest;

/**
 * Turns the sent pairs of id and value into an object keyed by field name. A missing list gives an
 * empty object, and if two fields share a name, the later value stays.
 */
const byName = (values: CreateOrderRequest['FormValues'] = []) =>
  Object.fromEntries(values.map(({ FldId, FldValue }) => [fieldOf(FldId)?.FldName, FldValue]));

test.beforeEach(({ app }) => app.page.clock.install());

test('coins in the sheet: the total follows the count, and two presses make one order', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsListViewNew', {
    gameId: GAMES.flagship.Id,
    property: '游戏币',
    seacherTitle: GOODS.coins,
  });
  await press(app, '购买');
  await press(app, '增加购买数量');
  await press(app, '增加购买数量');
  await press(app, /^使用优惠/);
  await app.back();
  await press(app, /会员日红包/, 'radio');
  await press(app, /^30天服务期/, 'checkbox');
  await expectTotal(app, '295.00');
  // A new count drops both the coupon and the insurance, so the total is the bare 100.00 for one
  // unit, and a coupon has to be chosen again below.
  await app.field('购买数量').fill('1');
  await app.field('购买数量').blur();
  await expectTotal(app, '100.00');
  await expect(app.role('checkbox', /^30天服务期/)).not.toBeChecked();

  await press(app, /可选红包，最高可减8.8元/);
  await press(app, /游戏币专享红包/, 'radio');
  // Confirming reports one problem at a time. The agreement is unticked from the start, but its
  // message appears only after role and phone are right.
  await confirm(app);
  await expect(app.text('收货角色未正确填写')).toBeVisible();
  await app.field('收货角色').fill('慕容听雪');
  await press(app, '修改联系电话');
  await app.field('您的联系电话').fill('123');
  await confirm(app);
  await expect(app.text('您的联系电话有误').first()).toBeVisible();
  await app.field('您的联系电话').fill('13900001111');
  await confirm(app);
  await expect(app.text('请勾选《用户服务协议》')).toBeVisible();

  await agree(app);
  // Holds the create request back until request.continue(), so that the second press happens while
  // the first order is still under way.
  const creating = new Promise<Route>((held) => app.page.route(/CreateCommonOrder/, held, { times: 1 }));
  await confirm(app);
  const request = await creating;
  // Without this pause a throttle could swallow the second press, and the test would not show that
  // the pending order itself blocks it. The forced click skips Playwright's check that the button
  // can be pressed.
  await letThrottlesPass(app);
  await app.button('确认订单 ¥91.20').click({ force: true });
  await request.continue();
  await expectCashier(app, '91.20');
  // An array in toMatchObject must also match in length, so this proves that exactly one order was
  // sent.
  expect(await app.calls(createOrderApi.common)).toMatchObject([
    { body: { ContactFormValues: [{ FldValue: '13900001111' }] } },
  ]);
});

test('an assigned account with transfer, a service and insurance is paid at the total shown', async ({
  app,
}) => {
  await openOrder(app, GOODS.assignedTransferable);
  await confirm(app);
  await expect(app.text('请输入购买密码')).toBeVisible();
  // Wrong on purpose. It passes the form's own checks and is refused further below, once agreement
  // and insurance are in order too.
  await app.field('购买密码').fill('000000');
  await expect(app.field('购买密码')).toHaveAttribute('type', 'password');
  await app.field('收货角色').fill('慕容听雪');
  await press(app, '是否过户', 'switch');
  await app.field('换绑手机号').fill('13900001111');

  await press(app, '专人陪同验号', 'switch');
  await app.field('角色等级').fill('60');
  await press(app, '选择其他>');
  await press(app, '机械师', 'radio');
  await press(app, '角色所在区服');
  // One pick for each of the three levels of the server path. The order must later hold three
  // parts divided by slashes.
  for (let level = 0; level < 3; level++) {
    await letThrottlesPass(app);
    await app.role('dialog').getByRole('radio').first().click();
    await app.settle();
  }
  await upload(app, '角色截图');
  // With the service off, the total is 606.00: 600.00 for the account, as the order's detail shows
  // later, and 6.00 more with the transfer on. Switched on again, the service must still have the
  // level typed before.
  await press(app, '专人陪同验号', 'switch');
  await expectTotal(app, '606.00');
  await press(app, '专人陪同验号', 'switch');
  await expect(app.field('角色等级')).toHaveValue('60');

  await agree(app);
  await confirm(app);
  await expect(app.text('请选择交易安全险')).toBeVisible();
  // Service and insurance together add 63.00 to the 606.00.
  await press(app, /^90天服务期/, 'checkbox');
  await expectTotal(app, '669.00');
  await confirm(app);
  await expect(app.text('购买密码错误')).toBeVisible();
  await app.field('购买密码').fill('668899');
  await confirm(app);
  await expectCashier(app, '669.00');

  const { TransferFormValues, AddedServices } = await lastOrder(app);
  expect(byName(TransferFormValues)).toMatchObject({ 换绑手机号: '13900001111' });
  expect(byName(AddedServices[0]?.FormValues)).toMatchObject({
    角色等级: '60',
    角色职业: '机械师',
    角色所在区服: expect.stringMatching(/.+\/.+\/.+/),
    角色截图: expect.stringContaining('//'),
  });
  await payAtCashier(app);
  await app.expectRoute('OrderServiceChatDetail');
  await press(app, '订单详情');
  await app.expectRoute('BuyerOrderDetial');
  for (const shown of ['慕容听雪', '选择是否过户:', '¥ 600.00', '¥ 669.00'])
    await expect(app.text(shown).first()).toBeVisible();
});

test('a buyer who has left an unpaid account orders it again with another insurance, from its own page', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
  // Ends with the press that confirms, because the rounds differ from there: the first goes
  // straight to the cashier, the second has to answer a prompt.
  const orderWith = async (insurance: RegExp) => {
    await press(app, '立即购买');
    await app.field('收货角色').fill('慕容听雪');
    await press(app, insurance, 'checkbox');
    await agree(app);
    await confirm(app);
  };
  await orderWith(/^30天服务期/);
  await expectCashier(app, '1344.00');
  await press(app, '返回');
  await press(app, '返回');
  await expect(app.text('您已下单该商品，请尽快支付')).toBeVisible();

  await orderWith(/^90天服务期/);
  // Gives up the unpaid order for a new one. The total rises by 38.40, from 1344.00 to 1382.40,
  // through the longer insurance alone.
  await press(app, '取消并重新下单');
  await expectCashier(app, '1382.40');
  await payAtCashier(app);
  await app.expectRoute('OrderServiceChatDetail');
});

test('a changed count switches off the collection by customer service, which orders with its own form', async ({
  app,
}) => {
  await openOrder(app, GOODS.coins);
  await app.field('收货角色').fill('自己收货');
  await press(app, '客服代收', 'switch');
  await app.field('游戏账号').fill('forgotten');
  // 100.00 for one unit and 1.50 for the collection. The second unit switches the collection off,
  // which leaves 200.00 and brings back the role typed into the buyer's own form.
  await expectTotal(app, '101.50');
  await press(app, '增加购买数量');
  await expect(app.role('switch', '客服代收')).not.toBeChecked();
  await expectTotal(app, '200.00');
  await expect(app.field('收货角色')).toHaveValue('自己收货');

  // A press that leaves the count's field does what its control shows.
  await press(app, /^30天服务期/, 'checkbox');
  await press(app, '客服代收', 'switch');
  // 200.00 for two units, 10.00 for the insurance and 3.00 for the collection.
  await expectTotal(app, '213.00');
  // Puts the focus into the field and leaves the count at 2. Both controls are on, so the presses
  // must switch them off. If leaving the field reset them first, the presses would switch them on
  // again and the total would be 213.00.
  await app.field('购买数量').click();
  await press(app, /^30天服务期/, 'checkbox');
  await press(app, '客服代收', 'switch');
  await expectTotal(app, '200.00');

  await press(app, '客服代收', 'switch');
  await expect(app.field('游戏账号')).toHaveValue('forgotten');
  const values = { 游戏账号: 'tingxue', 游戏密码: 'secret', 收货角色: '慕容听雪' };
  for (const [name, value] of Object.entries(values)) await app.field(name).fill(value);
  await agree(app);
  await confirm(app);
  await expectCashier(app, '203.00');
  // toEqual allows no further fields, so nothing from the buyer's own form may be sent along with
  // the three of the collection.
  expect(byName((await lastOrder(app)).FormValues)).toEqual(values);
});

test('an unverified buyer is sent to verification, and a frozen one to customer service', async ({ app }) => {
  await openOrder(app, GOODS.coins, 'unverified');
  await app.field('收货角色').fill('慕容听雪');
  await agree(app);
  await confirm(app);
  await passRealName(app);
  // Proves that the first confirm sent no order. The form is still filled after the verification,
  // so confirming again is enough.
  expect(await app.calls(createOrderApi.common)).toEqual([]);
  await confirm(app);
  await app.expectRoute('CashDesk');

  await app.signIn('buyer');
  await app.navigate('OrdinaryOrderSureModal', { shopNumber: GOODS.sellerCoins, goodsVersion: 1 });
  await app.field('收货角色').last().fill('慕容听雪');
  // Frozen while the form is already open, so the refusal has to come from confirming and not from
  // opening the screen.
  await app.act('freeze-buying', { account: 'buyer' });
  await agree(app);
  await confirm(app);
  await expect(app.text('您的账户购买商品功能已被冻结！')).toBeVisible();
  await press(app, '联系客服', 'link');
  await expectServiceChat(app);
});

test('a bid above the range is corrected and not sent; a valid one is paid', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.equipment });
  await press(app, /求降价/);
  await app.field('收货角色').fill('慕容听雪');
  await agree(app);
  // 300 lies above the range and is cut to its upper limit, 267.99. The corrected bid is not sent
  // by itself; the buyer has to confirm again.
  await app.field('214.40-267.99').fill('300');
  await confirm(app);
  await expect(app.text('您的出价不在价格范围内')).toBeVisible();
  await expect(app.field('您的出价')).toHaveValue('267.99');
  expect(await app.calls(createOrderApi.bid)).toEqual([]);

  await app.field('您的出价').fill('230.5');
  await confirm(app);
  await expectCashier(app, '230.50');
  await payAtCashier(app);
  await app.expectRoute('BuyerPriceReductionContainer');
  await expect(bidOf(app, NEW_BID).card).toContainText(/待确认.*出价：¥230\.50/);

  await app.signIn('seller');
  await app.navigate('Mine');
  await expect(app.button('有求降价 4')).toBeVisible();
});

test('edited goods bring a notice; the prompt, the agreement and the insurance texts can be read', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  // The edit comes before the screen opens, while the route below still carries version 1 of the
  // goods.
  await app.act('edit-goods', { number: GOODS.account });
  await app.navigate('OrdinaryOrderSureModal', { shopNumber: GOODS.account, goodsVersion: 1 });
  await expect(app.text('商品信息发生变化，请核对后再提交订单')).toBeVisible();
  await press(app, '我知道了');

  await press(app, '查看重要提醒');
  await expect(app.role('dialog', '重要提醒')).toContainText('谨防站外交易');
  await press(app, '关闭');
  const tick = app.role('checkbox', '同意用户服务协议');
  // Agreeing comes first, so that declining has a tick to remove. The other way round, the check
  // for an empty box would prove nothing.
  for (const [answer, checked] of [
    ['我同意', true],
    ['不同意', false],
  ] as const) {
    await press(app, '《用户服务协议》', 'link');
    await press(app, answer);
    await expect(tick).toBeChecked({ checked });
  }
  await press(app, '交易安全险说明');
  await expect(app.role('dialog', '请注意')).toContainText('按约定比例赔付');
  await press(app, '我知道了');

  await press(app, '30天服务期说明');
  await expect(app.role('dialog')).toContainText('30天内账号被找回');
  await press(app, '我知道了');
  await press(app, '《交易安全险须知》', 'link');
  await expect(app.frame().getByRole('heading', { name: '用户服务协议' })).toBeVisible();
  await expect(app.button('我同意')).toBeHidden();
  await press(app, '关闭');

  const plan = app.role('checkbox', /^90天服务期/);
  // Hovering puts the pointer on the middle of the plan. The drag to its left edge has to move the
  // plan by more than 20 pixels, without counting as a press that ticks the box.
  await plan.hover();
  const { x = 0, y = 0 } = (await plan.boundingBox()) ?? {};
  await app.page.mouse.down();
  await app.page.mouse.move(x, y + 20, { steps: 4 });
  await app.page.mouse.up();
  expect((await plan.boundingBox())?.x).toBeLessThan(x - 20);
  await expect(plan).not.toBeChecked();

  await press(app, '返回');
  await app.expectRoute('Tabbar');
});

test("a route that confirms the goods' server offers three of a long level", async ({ app }) => {
  const data = formOf(FormObjectType.Buyer, FULL_FORMS_GAME.Id).filter(({ FldName }) =>
    /区服$/.test(FldName),
  );
  await app.override(generalFormApi.get, { data });
  await openOrder(app, GOODS.coins);
  // A locator is evaluated anew at each use, so this one counts the options of whichever dialog is
  // open.
  const servers = app.role('dialog').getByRole('radio');
  await press(app, '角色所在区服');
  await press(app, '电信一区', 'radio');
  await expect(app.role('radio', '剑啸九天')).toBeVisible();
  // Index 3 is the fourth option, so the plain field offers more than three servers, while the
  // confirming field below stops at three.
  await expect(servers.nth(3)).toBeVisible();
  await press(app, '关闭');

  await press(app, '确认区服');
  await press(app, '电信一区', 'radio');
  await expect(app.role('radio', '剑啸九天')).toBeVisible();
  await expect(servers).toHaveCount(3);
});

test('every kind of row reaches the order', async ({ app }) => {
  await openOrder(app, GOODS.crossServerCoins);
  await press(app, '收货角色说明');
  await expect(app.text(/完整的角色名/)).toBeVisible();
  await press(app, '我知道了');
  const typed = {
    收货角色: '听雪',
    确认收货角色: '听雪',
    游戏账号: 'tingxue',
    游戏密码: 'pa ss',
    确认密码: 'pa ss',
    角色等级: '60',
  };
  for (const [name, value] of Object.entries(typed)) await app.field(name).fill(value);
  await press(app, '邮寄交易', 'radio');
  await press(app, '角色职业');
  await app.field('搜索').fill('诗人');
  await press(app, '吟游诗人', 'radio');

  await press(app, '角色所在区服');
  await app.field('搜索').fill('shanghai');
  await press(app, '上海区', 'radio');
  // The tab leads back to the first level for another choice, and the reset then drops that one
  // too. The order must hold 北京区/北京2区, with no trace of the earlier picks.
  await press(app, /上海区/, 'tab');
  await press(app, '四川区', 'radio');
  await press(app, '重置');
  await press(app, '北京区', 'radio');
  await press(app, '北京2区', 'radio');
  await press(app, '确定');
  await press(app, '确认区服');
  await press(app, '广东区', 'radio');
  await press(app, '广东1区', 'radio');
  await press(app, '确定');
  // A single pick completes this field, without 确定, yet the order gets the full path with game and
  // region.
  await press(app, '互通区服');
  await press(app, /广东3区/, 'radio');

  await upload(app, '角色截图');
  await press(app, '查看角色截图');
  await press(app, '关闭');
  await press(app, '删除角色截图');
  await upload(app, '角色截图');
  await agree(app);
  await confirm(app);
  await app.expectRoute('CashDesk');

  // 防骗提醒 is filled in by no step above, but the order has to carry it all the same.
  expect(byName((await lastOrder(app)).FormValues)).toMatchObject({
    ...typed,
    交易方式: '邮寄交易',
    角色职业: '吟游诗人',
    角色所在区服: '北京区/北京2区',
    确认区服: '广东区/广东1区',
    互通区服: '地下城与勇士/广东区/广东3区',
    角色截图: expect.stringMatching(/^(https:)?\/\//),
    防骗提醒: expect.stringMatching(/^我已知晓/),
  });
});
