import { expect, test } from '#/e2e/support/fixtures';
import { fileOf, savePicture } from '#/e2e/support/pictures';
import { digitsPicture } from '#/sandbox/art/digits';
import { pictures } from '#/sandbox/art/pictures';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

test('pages through pictures by key and mouse, saves one, and leaves by a tap or Escape', async ({
  app,
  page,
}) => {
  await app.open();
  const imageDatas = pictures.screenshots(7, 3).map((url) => ({ type: 'image' as const, url }));
  await app.navigate('ImageGalleryView', { imageDatas });
  await expect(app.role('img', '第1张图片')).toBeInViewport();

  await page.keyboard.press('ArrowRight');
  await expect(app.text('2/3')).toBeVisible();
  await expect(app.role('img', '第2张图片')).toBeInViewport();

  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(20, 400, { steps: 10 });
  await page.mouse.up();
  await expect(app.text('3/3')).toBeVisible();

  expect(await savePicture(app)).toMatch(/^image_\d+\.jpg$/);
  await app.button('确定').click();
  await expect(page.getByText('图片已保存到相册')).toBeHidden();

  await page.mouse.click(200, 400);
  await app.expectRoute('Tabbar');

  await app.navigate('ImageGalleryView', { imageDatas });
  await app.button('关闭').waitFor();
  await page.keyboard.press('Escape');
  await app.expectRoute('Tabbar');
});

test('on Android a picture and a video reach a chat, past the permission page and the size limit', async ({
  app,
  page,
}) => {
  const picture = fileOf('role.png', Buffer.from(digitsPicture('1234'), 'base64'));
  const oversized = fileOf('poster.png', Buffer.alloc(10 * 1024 ** 2 + 1));
  const video = 'sandbox/art/clip.mp4';

  async function openAlbum() {
    await app.button('发送图片或视频').click();
    await app.button('相册').click();
  }

  async function pick(...files: string[]) {
    const chooser = page.waitForEvent('filechooser');
    await openAlbum();
    await (await chooser).setFiles(files);
  }

  await app.open({ account: 'buyer', os: 'android' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid, 'buyer'));
  await openAlbum();
  await expect(app.text('需要获取您的相册权限')).toBeVisible();
  await app.button('确定').click();
  await app.expectRoute('OrderServiceChatDetail');

  await pick(picture, oversized);
  await expect(app.text('图片大小不能超过10M')).toBeVisible();
  await pick(picture, video);
  await expect(app.button('播放视频')).toBeVisible();
  await expect(app.button('查看图片')).toHaveCount(1);

  await app.button('查看图片').click();
  await expect(app.role('img', '第1张图片')).toHaveJSProperty('complete', true);
  await app.button('关闭').click();
  await app.button('播放视频').click();
  await app.expectRoute('VideoView');
  await expect(page.locator('video')).not.toHaveJSProperty('currentTime', 0);
});
