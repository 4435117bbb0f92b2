/*
 * Checks the layout in a window wider than a phone, where the app occupies a centred column and
 * leaves margins beside it. One test opens sheets and a gallery over the app and compares their
 * measured boxes with that column, going back after each sheet so that the next starts from a
 * hidden dialog. The other scrolls from the margin, then narrows the window and expects the
 * content to follow.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from '#/e2e/support/fixtures';
import { at } from '#/e2e/support/place';
import { pictures } from '#/sandbox/art/pictures';
import { GOODS } from '#/sandbox/world/goods/seeds';

test.use({ viewport: { width: 1280, height: 800 } });

/** A phone's width, in the middle of the window. */
const APP = { x: 400, y: 0, width: 480, height: 800 };

/**
 * Polls the box, because an overlay may still be moving into place when it first becomes visible.
 */
const expectPlace = (drawn: Locator, place: Partial<typeof APP>) =>
  expect.poll(() => drawn.boundingBox()).toEqual(at(place));

test('what opens over the app stands in the middle of a wide window, too', async ({ app, page }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.crossServerCoins, goodsVersion: 1 });
  const dialog = app.role('dialog');

  await app.role('link', '《用户服务协议》').click();
  await expectPlace(dialog, APP);
  await expect(dialog.getByRole('button').last()).toBeInViewport({ ratio: 1 });
  await app.back();
  await expect(dialog).toBeHidden();

  await app.button('角色所在区服').click();
  await expectPlace(dialog, APP);
  await expect(dialog.getByRole('radio').first()).toBeInViewport({ ratio: 1 });
  await app.back();
  await expect(dialog).toBeHidden();

  await app.navigate('AddBankCard', { token: 'unchecked' });
  await app.role('radio', '银行卡').click();
  await app.button(/^开户行/).click();
  await expectPlace(dialog, APP);
  await expect(app.button(/^招商银行/)).toBeInViewport({ ratio: 1 });
  await app.back();

  const imageDatas = pictures.screenshots(7, 2).map((url) => ({ type: 'image' as const, url }));
  await app.navigate('ImageGalleryView', { imageDatas });
  await expectPlace(app.role('img', '第1张图片'), { x: APP.x, width: APP.width });
  // Drags 300 px to the left. Both ends lie inside the column, which spans x 400 to 880, so the
  // gallery itself gets the swipe.
  await page.mouse.move(800, 400);
  await page.mouse.down();
  await page.mouse.move(500, 400, { steps: 10 });
  await page.mouse.up();
  await expectPlace(app.role('img', '第2张图片'), { x: APP.x, width: APP.width });
});

test('the wheel scrolls the app from beside it, and a window made narrow is filled', async ({
  app,
  page,
}) => {
  await app.open({ account: 'buyer' });
  const banner = app.button(/^轮播广告/);
  await expectPlace(banner, { width: APP.width - 32 });

  await expect(app.button('更多游戏')).toBeInViewport();
  // At x 100 the pointer is left of the column, which begins at x 400.
  await page.mouse.move(100, 500);
  // Home is too short to scroll until its goods have come.
  await expect(async () => {
    // Each retry turns the wheel again, and the short timeout below keeps a try that came too
    // early from lasting long.
    await page.mouse.wheel(0, 600);
    await expect(app.button('更多游戏')).not.toBeInViewport({ timeout: 500 });
  }).toPass();

  await page.setViewportSize({ width: 360, height: 800 });
  await expectPlace(banner, { width: 360 - 32 });
});
