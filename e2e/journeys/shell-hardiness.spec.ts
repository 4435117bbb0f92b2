/*
 * Breaks the loading of scripts, or the width of a text, and checks that the user still gets a
 * usable screen. Each route or override is set before the action that asks for the resource, as a
 * later one would miss the request.
 */
import { cashierApi, PayType } from '#/core/api/newpay/cashier';
import { expect, test } from '#/e2e/support/fixtures';
import { cashierParams } from '#/e2e/support/payments';

test('a chunk that fails to load on a later visit is reported', async ({ app }) => {
  app.allowErrors(/Failed to load resource|AsyncRequireError/);
  await app.page.route(/\/entry-\w+\.js$/, (route) => route.abort());
  await app.open({ account: 'buyer' });
  await app.navigate('MyWallet');

  await expect(app.text('页面出错了')).toBeVisible();
  expect(JSON.stringify(await app.sdk.calls('scriptCrash.captureException'))).toContain('Loading module');
});

test('a check-in tells what it brought though its dialog could not be fetched at first', async ({ app }) => {
  app.allowErrors(/Failed to load resource|AsyncRequireError/);
  await app.page.route(/\/CheckInDialog-\w+\.js$/, (route) => route.abort(), { times: 1 });
  await app.open({ account: 'buyer' });
  await app.tab('我的').click();
  // Waits for the report of the failed load before the button is pressed. The single abort is used
  // up by then, so the press has to bring a second attempt that succeeds.
  await expect
    .poll(async () => JSON.stringify(await app.sdk.calls('scriptCrash.captureException')))
    .toContain('Loading module');
  await app.button('签到领积分').click();
  await expect(app.text('您已连续签到3天')).toBeVisible();
});

test('the script that several areas share is loaded after Home, and again when that fails', async ({
  app,
}) => {
  app.allowErrors(/Failed to load resource|AsyncRequireError/);
  const shared = /\/__common-\w+\.js$/;
  // Listens before the app opens, because the script is asked for without any press and may fail
  // before open returns.
  const lost = app.page.waitForEvent('requestfailed', (request) => shared.test(request.url()));
  await app.page.route(shared, (route) => route.abort());
  await app.open({ account: 'buyer' });
  await lost;
  await app.navigate('MyWallet');
  await expect(app.text('页面出错了')).toBeVisible();

  // The block is lifted before the retry, which must fetch the script again rather than repeat the
  // remembered failure.
  await app.page.unroute(shared);
  await app.button('重试').click();
  await expect(app.button('我要提现')).toBeVisible();
});

test('a word wider than the screen is broken, and pushes nothing off it', async ({ app }) => {
  // Eighty letters without a space offer no place for an ordinary line break. The endings 1 and 2
  // tell the payment label from the coupon title.
  const word = 'W'.repeat(80);
  await app.override(cashierApi.payInfo, {
    data: {
      TotalPayMoney: 100,
      PayTypes: [
        { Id: 1, PayType: PayType.Alipay, PayMaxMoney: 5000, PayWayLable: `${word}1` },
        { Id: 8, PayType: PayType.BankCard, PayMaxMoney: 5000 },
      ],
      UserCoupon: { CouponIsShow: true, CouponTile: `${word}2` },
    },
  });
  await app.open({ account: 'buyer' });
  await app.navigate('CashDesk', await cashierParams(app));

  // Slightly less than the whole is asked for, which leaves room for fractions of a pixel at the
  // edges.
  await expect(app.text(`${word}1`)).toBeInViewport({ ratio: 0.99 });
  await expect(app.button(`${word}2`)).toBeInViewport({ ratio: 0.99 });
});
