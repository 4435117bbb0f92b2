/*
 * Publishes game coins from the form to the listing, including prices, deposits, interrupted
 * payments and edits. `openForm` brings an account to the form, `openDepositCashier` goes on to
 * the cashier, and `publishAnew` goes further, to a second form while the first deposit is still
 * open. The tests then judge the outcome by the route reached, by what the form still holds and by
 * the requests recorded for `publishingApi`.
 */
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { openHuabei, payAtCashier } from '#/e2e/support/payments';
import { answerQuestion, enterPrice, fillInCoins, skipCallOffer } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { choiceOf } from '#/testing/publishing';

const { Coins } = GoodsTypeProperty;

const COINS = choiceOf(GAMES.flagship, '剑啸九天', Coins, OrderDealType.ServiceDelivery);

/**
 * The call offer has to be dismissed before the form is opened. `params` can be replaced as a
 * whole, which the edit test uses to add the goods number.
 */
async function openForm(app: App, account = 'seller', params = COINS) {
  await app.open({ account });
  await skipCallOffer(app);
  await app.navigate('PublishGameCoins', params);
}

test('coins are published once, however often the button is pressed', async ({ app }) => {
  await openForm(app);
  await fillInCoins(app);
  await app.button('确认发布').dblclick();
  await answerQuestion(app);

  await app.expectRoute('GoodsPublishListController');
  // `toMatchObject` also compares the length of an array, so a second request from the double
  // click would fail here. The unit price is 88.00 / 1000 = 0.0880, with four decimals.
  expect(await app.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        Title: '1000万金=88.00元',
        GoodGameCurrencyInfo: { SingleCount: '1000', SinglePrice: '0.0880' },
      },
    },
  ]);
});

test('the price follows from either ratio, and from the recommended one', async ({ app }) => {
  await openForm(app);
  const price = app.field('价格');
  // Without a quantity there is nothing to work a price out from, so the press must ask for the
  // quantity instead.
  await app.button('价格').click();
  await expect(app.text('请先输入数量')).toBeVisible();

  await app.field('数量').fill('1000');
  await app.button('价格').click();
  // Coins per yuan divide the quantity: 1000 / 20 = 50.00.
  await app.field('1元 =').fill('20');
  await expect(price).toHaveValue('50.00');
  // Yuan per unit of coins multiply it: 1000 × 0.06 = 60.00. The ratio entered last wins.
  await app.field('1万金 =').fill('0.06');
  await expect(price).toHaveValue('60.00');
  await app.button('使用').click();
  // Once the recommended ratio is taken, the price is read from a button again, no longer from an
  // open field.
  await expect(app.button('价格')).toHaveText('12.50');
});

test('a deposit is paid before the coins are listed', async ({ app }) => {
  const { button, role } = app;
  await openForm(app, 'merchant');
  await fillInCoins(app);
  await button('更多选项').last().click();
  await role('radio', '我的银行卡').click();
  await role('switch', '安全保障').click();
  await role('radio', '延迟3天').click();
  await role('switch', '押金赔付').click();
  await role('checkbox', /^30天服务期/).click();
  await app.field('件数').fill('2');

  await button('明细').click();
  await expect(app.text('¥ 78.20')).toBeVisible();
  // The amount is part of the button's name, so the press also checks the sum: 10.00 for 2 pieces,
  // or 5.00 for one.
  await button('支付押金¥10.00').click();
  await answerQuestion(app);
  await payAtCashier(app);
  await app.expectRoute('GoodsPublishListController');
  expect(await app.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        InsuranceInfo: { InsuranceConfigId: 'bx-30' },
        TransactionOptionsInfo: {
          OpenDepositCompensation: true,
          OutMoneyType: 0,
          SafeConfigId: 'safeguard-2',
        },
      },
    },
  ]);
});

/**
 * Stops at the cashier with the deposit unpaid, so that each caller decides how the payment goes
 * on.
 */
async function openDepositCashier(app: App) {
  await openForm(app, 'merchant');
  await fillInCoins(app);
  await app.button('更多选项').last().click();
  await app.role('switch', '押金赔付').click();
  await app.button(/^支付押金/).click();
  await answerQuestion(app);
  await app.expectRoute('CashDesk');
}

/** Fills in a new form, while the deposit for the goods of the first is being paid at Huabei. */
async function publishAnew(app: App) {
  await openDepositCashier(app);
  // The provider's page stays open while the app goes back, and its handle is returned so that a
  // test can still finish the payment there.
  const huabei = await openHuabei(app);
  await app.back();
  await app.back();

  await app.navigate('PublishGameCoins', COINS);
  await fillInCoins(app);
  await app.button('确认发布').click();
  await answerQuestion(app);
  // The second submission must be held up by this question, because the app can't yet tell whether
  // the first deposit was paid.
  await expect(app.text('上一笔商品可能正在支付')).toBeVisible();
  return huabei;
}

test('goods whose deposit a payment provider has are not listed again by a new form without a deposit', async ({
  app,
}) => {
  const huabei = await publishAnew(app);
  // The provider takes the money but its notice is lost, so the app has to find out about the
  // payment when the user insists on submitting.
  await huabei.getByRole('button', { name: '付款，但通知丢失' }).click();
  await expect(huabei.getByRole('heading', { name: '支付成功' })).toBeVisible();
  await app.button('仍要提交').click();
  await expect(app.text('支付成功')).toBeVisible();
  // The one request is that of the first form. A second would have listed the goods again.
  expect(await app.calls(publishingApi.add)).toHaveLength(1);
  await app.back();
  await expect(app.field('数量')).toHaveValue('1000');
});

test('other goods stay in their form when the deposit for the first ones is paid from there', async ({
  app,
}) => {
  await publishAnew(app);
  await app.button('支付上一笔').click();
  await payAtCashier(app, 'merchant');
  await app.expectRoute('GoodsPublishListController');
  await app.back();
  // Paying for the first goods must not clear or close the form that holds the second ones.
  await expect(app.field('数量')).toHaveValue('1000');
});

test('a card that its bank declines late leaves the filled form, which can be corrected', async ({ app }) => {
  await openDepositCashier(app);
  await app.button('换卡').click();
  await app.button(/^建设银行/).click();
  await app.role('radio', /^建设银行/).click();
  await payAtCashier(app, 'merchant');
  await expect(app.text('支付失败')).toBeVisible();
  await app.expectRoute('PublishGameCoins');
  // Shows that the form that came back can still be edited. The corrected goods then go out as a
  // new request, the second one counted below.
  await app.field('数量').fill('2000');
  await app.button(/^支付押金/).click();
  await app.expectRoute('CashDesk');
  expect(await app.calls(publishingApi.add)).toHaveLength(2);
});

test('an edit starts from what the goods hold, and a new price gives a new title', async ({ app }) => {
  // Set before the form opens, because the form asks for the goods as it loads. The first answer
  // fails and the reload gets the real one.
  await app.override(publishingApi.editShop, { code: 1, message: '系统繁忙', times: 1 });
  await openForm(app, 'seller', { ...COINS, isEdit: true, shopNo: GOODS.coins });
  // Publishing stays blocked until the goods are loaded, or an edit could overwrite them with an
  // empty form.
  await expect(app.button('确认发布')).toBeDisabled();
  await app.button('重新加载').click();

  await expect(app.field('数量')).toHaveValue('7500');
  await expect(app.button('价格')).toHaveText('100.00');
  await expect(app.field('游戏账号')).toHaveValue('xinghe0612');
  await enterPrice(app, '120');
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsPublishListController');
  // The title is built again from the quantity held and the new price: 7500 and 120 give
  // 7500万金=120.00元.
  expect(await app.calls(publishingApi.edit)).toMatchObject([
    { body: { ShopNo: GOODS.coins, Title: '7500万金=120.00元' } },
  ]);
});
