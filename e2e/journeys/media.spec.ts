import { expect, test } from '#/e2e/support/fixtures';
import { pictures } from '#/sandbox/art/pictures';

test('pages through pictures by key and mouse, saves one, and leaves by a tap', async ({ app, page }) => {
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

  await page.mouse.move(200, 400);
  await page.mouse.down();
  await expect(app.button('保存到相册')).toBeVisible();
  await page.mouse.up();
  const download = page.waitForEvent('download');
  await app.button('保存到相册').click();
  expect((await download).suggestedFilename()).toMatch(/^image_\d+\.jpg$/);
  await expect(app.text('图片已保存到相册')).toBeVisible();
  await app.button('确定').click();
  await expect(page.getByText('图片已保存到相册')).toBeHidden();

  await page.mouse.click(200, 400);
  await app.expectRoute('Tabbar');
});
