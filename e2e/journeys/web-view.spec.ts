/*
 * Opens web pages inside the app, or a separate window for the face check, and checks how their
 * links, logins and return addresses lead back to native screens. Presses inside a page go through
 * the app's frame, while results are read from the route, the log of calls or the text around the
 * frame. Waits for a new window start before the action that opens it.
 */
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { pictures } from '#/sandbox/art/pictures';
import { faceCheckAddress } from '#/sandbox/pages/faceCheck';

const SITE = 'https://m.velmora.test';

/**
 * Needs a page with a login button in the frame. It waits for the page's own confirmation and then
 * settles, so the app has had time to accept or refuse the login before the caller tests it.
 */
const logInOnPage = async (app: App) => {
  await app.frame().getByRole('button', { name: '登录' }).click();
  await expect(app.frame().getByText('的登录信息交给应用')).toBeVisible();
  await app.settle();
};

test('the mobile site knows the user, sets the title and leads to the native goods detail', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await app.openURL(`${SITE}/#/gift_shop`);
  await expect(app.frame().getByText('你好，星河旅人')).toBeVisible();
  await expect(app.text('积分商城')).toBeVisible();

  await app.frame().getByRole('link', { name: '查看商品' }).click();
  await app.expectRoute('GoodsDetail', { ShopNumber: expect.stringMatching(/\d/) });
  await app.back();
  await expect(app.frame().getByText('积分好礼')).toBeVisible();
});

test('a page logs the app in, unless it lies on an outside origin', async ({ app }) => {
  await app.open();
  await app.openURL('https://partner.velmora.test/#/login');
  await logInOnPage(app);
  // The collection needs a session, so landing on Login shows that the outside page's login was
  // not taken over. The same address is used again below for the opposite result.
  await app.openURL('my_collect');
  await app.expectRoute('Login');

  await app.navigate('Home');
  await app.openURL(`${SITE}/#/gift_shop`);
  await app.frame().getByRole('link', { name: '去登录' }).click();
  await logInOnPage(app);
  await app.openURL('my_collect');
  await app.expectRoute('MyCollection');
});

test('the promotion page leaves by its own back control', async ({ app }) => {
  await app.open();
  await app.openURL(`${SITE}/#/promotion_registration`);
  await app.frame().getByRole('button', { name: '返回' }).click();
  await app.expectRoute('Tabbar');
});

test('a bank’s form cannot read the app’s storage, and ends on the binding result', async ({ app }) => {
  // Reading the parent's storage throws when the frame has a different origin, and only then is
  // the text written. If the access worked, nothing would appear and the check below would fail.
  const probe = `<script>try { parent.localStorage } catch { document.write('已隔离') }</script>`;
  await app.open({ account: 'buyer' });
  await app.navigate('bankBindWebView', {
    content: `${probe}<img alt="银行" src="${pictures.tiny}"><a href="${SITE}/#/bind_result">完成绑卡</a>`,
    velThirdOrderId: 'V1',
    requestNo: 'R1',
    orderId: 'P1',
    isFinish: false,
    isDismiss: false,
  });
  await expect(app.frame().getByText('已隔离')).toBeVisible();
  // A width other than 0 means that the picture was decoded, so the isolation does not keep the
  // form from loading its images.
  await expect(app.frame().getByRole('img', { name: '银行' })).not.toHaveJSProperty('naturalWidth', 0);
  await app.frame().getByRole('link', { name: '完成绑卡' }).click();
  // The link carries no request number, so R1 must come from the parameters with which the screen
  // was opened.
  await app.expectRoute('QueryBindBanKResult', { requestNo: 'R1' });
});

const returnUrl = 'veltrade://realNameAuth';
const REAL_NAME_CHECK = faceCheckAddress({ account: 'unverified', from: 'veltrade', returnUrl });

test('a passed face check is reported after two empty answers', async ({ app }) => {
  await app.open({ account: 'unverified' });
  const opened = app.page.waitForEvent('popup');
  await app.openFaceCheck(REAL_NAME_CHECK, { returnUrl });
  await (await opened).getByRole('button', { name: '验证通过' }).click();

  await expect(app.text('正在查询结果...')).toBeVisible();
  await app.expectRoute('RealNameCompleted');
  // Two empty answers and the one that carries the result make three; asking must stop there.
  expect(await app.calls(faceCheckApi.realNameResult)).toHaveLength(3);
});

test('a face check that was left unfinished fails after four empty answers', async ({ app }) => {
  await app.open({ account: 'unverified' });
  await app.openFaceCheck(REAL_NAME_CHECK, { returnUrl });
  // Comes back by the return address without pressing anything in the check, so the service has no
  // result to give.
  await app.openLink(returnUrl);
  await expect(app.text('正在查询结果...')).toBeVisible();

  // The app asks several times before giving up, so this wait is given a limit of its own of 60
  // seconds.
  await app.text('实名认证失败').waitFor({ timeout: 60_000 });
  await app.expectRoute('Tabbar');
});

test('a payment’s return address puts the order detail in the place of the paying screen', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await app.navigate('CdkExchange');
  // The encoded value reads ["A1"], a JSON list with one order number. The detail screen must
  // receive the plain A1.
  await app.returnFromPayment('veltrade://BuyerOrderDetial?orderId=%5b%22A1%22%5d');
  await app.expectRoute('BuyerOrderDetial', { orderId: 'A1' });
  // Two routes are the tab bar and the order detail. Had the detail been put on top of CdkExchange
  // instead of in its place, there would be three.
  expect(await app.routes()).toHaveLength(2);
});
