/*
 * Measures how far lists are scrolled and which pages they ask for, with real wheel, mouse, key
 * and touch input. One test stacks lists and checks their offsets on the way back; the others make
 * further pages fail and count the requests that follow each attempt. Offsets and counts are read
 * after settling or by polling, since scrolling and loading go on after the input returns.
 */
import { articlesApi } from '#/core/api/cms/articles';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { listOnServer, pagesAsked } from '#/e2e/support/goodsList';
import { scrollUntil } from '#/e2e/support/scrolling';
import { GOODS } from '#/sandbox/world/goods/seeds';

/** How far the list in front has been scrolled, to the point. */
const offsetOf = ({ inFront, page }: App) =>
  inFront(page.locator('div')).evaluateAll((all) =>
    Math.round(Math.max(...all.map(({ scrollTop }) => scrollTop))),
  );

/**
 * Turns the wheel until the list has moved more than 400 points: if one turn gives 250, the check
 * fails and a second turn reaches 500. The offset is read again after settling, because the
 * movement may still have been under way.
 */
async function scrollDown(app: App) {
  await app.page.mouse.move(190, 500);
  await expect(async () => {
    await app.page.mouse.wheel(0, 250);
    expect(await offsetOf(app)).toBeGreaterThan(400);
  }).toPass({ intervals: [100] });
  await app.settle();
  return offsetOf(app);
}

test('every list stands where it was left, however many screens have covered it', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.settle();
  const home = await scrollDown(app);

  // Holds, for each list, the joined route names and the offset at which it was left. Walking it
  // in reverse matches the order in which going back uncovers the screens.
  const left: [string, number][] = [];
  for (const open of [
    () => app.navigate('Message'),
    () => app.navigate('GoodsBuyListController'),
    () => app.navigate('GoodsListViewNew', listOnServer('账号')),
    () => app.navigate('GoodsDetail', { ShopNumber: GOODS.account }),
  ]) {
    await open();
    await app.settle();
    left.push([(await app.routeNames()).join(), await scrollDown(app)]);
  }

  for (const [routes, offset] of left.reverse()) {
    await expect.poll(async () => (await app.routeNames()).join()).toBe(routes);
    await expect.poll(() => offsetOf(app)).toBe(offset);
    // With only Tabbar left there is no screen to close, and the loop ends on the tab that covered
    // Home.
    if (routes !== 'Tabbar') await app.back();
  }
  await app.tab('首页').click();
  await expect.poll(() => offsetOf(app)).toBe(home);
});

test('each attempt to scroll on, by whatever means, asks once more for a page that failed', async ({
  app,
  page,
}) => {
  // No page of goods fills this window, so nothing can scroll.
  await page.setViewportSize({ width: 390, height: 6000 });
  await app.open();
  await app.settle();
  // The first override changes nothing and is used up by the first request, so page 1 loads
  // normally. The second then fails every later one.
  await app.override(goodsQueryApi.list, { times: 1 });
  await app.override(goodsQueryApi.list, { code: 1, message: '服务繁忙' });
  await app.navigate('GoodsListViewNew', listOnServer('账号'));
  await app.settle();
  expect(await pagesAsked(app)).toEqual([1, 2]);

  const finger = await page.context().newCDPSession(page);
  // Touches go through the browser's debugging protocol. Without a y the list of points is empty,
  // which is what the end of a touch requires.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });

  await page.mouse.move(200, 900);
  const attempts = [
    () => page.mouse.wheel(0, 100),
    async () => {
      await page.mouse.down();
      await page.mouse.move(200, 800, { steps: 5 });
      await page.mouse.up();
    },
    () => page.keyboard.press('PageDown'),
    async () => {
      await touch('touchStart', 900);
      for (const y of [880, 860, 840, 820]) await touch('touchMove', y);
      await touch('touchEnd');
    },
  ];
  for (const [index, attempt] of attempts.entries()) {
    await attempt();
    // Two requests were made before the loop, so the first attempt (index 0) must bring the total
    // to 3 and the last (index 3) to 6.
    await expect.poll(() => pagesAsked(app)).toHaveLength(index + 3);
    await app.settle();
  }
  expect(await pagesAsked(app)).toEqual([1, 2, 2, 2, 2, 2]);
  // Dragging and touching over the goods must not count as pressing one of them.
  await app.expectRoute('GoodsListViewNew');
});

test('a further page that has failed says so, and is asked for by the next swipe or by a press', async ({
  app,
  page,
}) => {
  await app.open();
  await app.navigate('HelperCenter');
  await app.settle();
  const asked = async () => (await app.calls(articlesApi.countedPage)).length;
  const footer = app.button('加载失败，点击重试');
  // Two failures are planned: the first brings up the footer, the second answers the swipe. The
  // press on the footer is then the third request and succeeds.
  await app.override(articlesApi.countedPage, { code: 1, message: '服务繁忙', times: 2 });
  await scrollUntil(app, () => footer.waitFor({ timeout: 5000 }));
  const before = await asked();
  await app.settle();
  // The first turn of the wheel may only bring the footer into view.
  await expect(async () => {
    // A turn that only reveals the footer sends nothing, so the short poll runs out and the wheel
    // is turned again. The exact count also catches a swipe that asks twice.
    await page.mouse.wheel(0, 300);
    await expect.poll(asked, { timeout: 500 }).toBe(before + 1);
  }).toPass();
  await footer.click();
  await expect.poll(asked).toBe(before + 2);
  await expect(footer).toBeHidden();
});
