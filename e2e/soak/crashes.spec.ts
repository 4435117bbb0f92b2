// If a screen throws or a chunk does not load, the error is reported. The user can then retry or go back.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';
import { areas, expectDrawn, routeOf } from '#/e2e/tour/itinerary';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { SANDBOX_APP } from '#/scripts/lib/paths';
import { orderChatParams } from '#/testing/orderChat';
import type { RouteName } from '#/testing/routes';

/**
 * Reads a file of the exported app by its URL path: the leading '/app' is cut off, so '/app/x.js'
 * becomes 'x.js' in the export folder. A bare name such as 'index.html' stays as it is.
 */
const exported = (path: string) => readFileSync(join(SANDBOX_APP, path.replace(/^\/app/, '')), 'utf8');

/** Blocks the chunks whose file name begins with a mark, or whose code has one. The returned function unblocks them. */
async function blockChunks(app: App, ...marks: string[]) {
  // A blocked chunk makes the browser and the module loader log errors, which are expected here.
  app.allowErrors(/Failed to load resource|AsyncRequireError/);
  // Scripts named in index.html are spared, since the app could not start without them. For the
  // rest, a mark such as 'ZoomPager-' is sought after a slash in the path, and then anywhere in
  // the code.
  const isBlocked = ({ pathname }: URL) =>
    /^\/app\/.*\.js$/.test(pathname) &&
    !exported('index.html').includes(pathname) &&
    marks.some((mark) => pathname.includes(`/${mark}`) || exported(pathname).includes(mark));
  await app.page.route(isBlocked, (route) => route.abort());
  // Unrouting needs the very same function that was passed to `route`, so both share this
  // constant.
  return () => app.page.unroute(isBlocked);
}

/**
 * Polls, because the report may be sent after the error shows. The pattern may match anywhere in
 * the recorded calls.
 */
const expectReport = (app: App, pattern: RegExp) =>
  expect
    .poll(async () => JSON.stringify(await app.sdk.calls('scriptCrash.captureException')))
    .toMatch(pattern);

const FAILED_CHUNK = /Loading module \S+ failed/;

/**
 * Expects the error page to lead back. Then expects its "重试" to open the screen, once `repair` has removed the fault.
 */
async function recover(app: App, enter: () => Promise<unknown>, repair: () => Promise<unknown>) {
  // The fault must still be there on both entries: the first tests the way back, the second the
  // retry.
  await enter();
  await app.button('返回上一页').click();
  await app.expectRoute('Tabbar');

  await enter();
  // Wait for the failure before repairing. Otherwise the chunk might load on this entry and the
  // retry would never be tested.
  await app.button('重试').waitFor();
  await repair();
  await app.button('重试').click();
  await app.settle();
  await expectDrawn(app);
}

/** How the file names of the screens' chunks begin: an area's own chunk, and those that several areas share. */
const AREA_CHUNKS = ['entry-', 'chats-', 'ordering-', 'publishing-'];

/** One screen of each area, and of each way of presenting a screen. */
const SCREENS: RouteName[] = [
  'webView',
  'ImageGalleryView',
  'Login',
  'MyCollection',
  'GoodsListViewNew',
  'GoodsDetail',
  'OrdinaryOrderSureModal',
  'MyWallet',
  'OrderServiceChatDetail',
  'GoodsBuyListController',
  'BuyerOrderDetial',
];

for (const route of SCREENS) {
  test(`the chunk of ${route} does not load`, async ({ app }) => {
    // The tour's stop supplies the account and parameters for the screen. A route without a stop
    // is entered by its bare name.
    const stop = areas.flatMap(({ stops }) => stops).find((each) => each.route === route);
    // Blocking comes before the app opens, so that no chunk can slip through during the start.
    const unblock = await blockChunks(app, ...AREA_CHUNKS);
    await app.open(stop);
    const entrance = stop ? await routeOf(app, stop) : { name: route };

    await recover(app, () => app.enter(entrance), unblock);
    await app.expectRoute(route);
    await expectReport(app, FAILED_CHUNK);
  });
}

test('the zoom viewer does not load', async ({ app }) => {
  const unblock = await blockChunks(app, 'ZoomPager-');
  await app.open({ account: 'buyer' });
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.accountVerified });
  await app.button('看图确认').click();
  await expectReport(app, FAILED_CHUNK);
  await app.button('关闭').click();

  // The failed viewer is closed and opened again, which must offer a reload. After unblocking,
  // that button alone brings the pictures.
  await app.button('看图确认').click();
  await app.button('重新加载').waitFor();
  await unblock();
  await app.button('重新加载').click();
  await expect(app.role('dialog').locator('img').first()).toBeVisible();
});

test('the HTML parser does not load', async ({ app }) => {
  // Stays blocked to the end: the message has to be readable even without the parser.
  await blockChunks(app, 'parseHtml-');
  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.preparing, 'buyer'));
  await expect(app.text('装备取出来了，点我交易')).toBeVisible();
  await expectReport(app, FAILED_CHUNK);
});

test('the cipher does not load', async ({ app }) => {
  // This mark is found in the chunk's code, not in its file name.
  const unblock = await blockChunks(app, 'RSA PRIVATE KEY');
  await app.open();
  await app.navigate('Login');
  await app.text('账号密码登录').click();
  await logInByPassword(app, (await app.account('buyer')).phone ?? '');
  await expect(app.text('密码加密失败，请稍后重试')).toBeVisible();
  await expectReport(app, FAILED_CHUNK);

  await unblock();
  // The form still holds the account and password, so pressing the button again is enough.
  await app.button('登录').click();
  await app.expectRoute('Tabbar');
});

test("the hubs' client does not load", async ({ app }) => {
  const unblock = await blockChunks(app, 'HubConnectionBuilder');
  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.preparing, 'buyer'));
  await app.settle();
  await expectDrawn(app);
  await expectReport(app, FAILED_CHUNK);

  await unblock();
  // Leaves the chat and enters it anew, so that the second visit can fetch the client that was
  // blocked during the first.
  await app.back();
  await app.expectRoute('Tabbar');
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.preparing, 'buyer'));
  await app.settle();
  await app.field('消息').fill('现在能收到吗');
  await app.button('发送').click();
  await expect(app.text('现在能收到吗')).toBeVisible();
});

test('a screen throws on an answer that breaks its type', async ({ app }) => {
  app.allowErrors(/TypeError/);
  // A number stands where the screen expects a list. Two broken answers cover the two entries in
  // `recover`, which leaves a real one for the retry.
  await app.override(shopDetailApi.get.path, { data: { SecurityList: 7 }, times: 2 });
  await app.open({ account: 'buyer' });

  const enter = () => app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
  // There is no chunk to unblock, so the repair only lets the app settle.
  await recover(app, enter, app.settle);
  await expect(app.button('立即购买')).toBeVisible();
  await expectReport(app, /TypeError/);
});
