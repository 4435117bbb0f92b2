import { expect, test } from '#/e2e/support/fixtures';

test('the desk shows the app with its five tabs', async ({ app, page }) => {
  await app.open();
  await page.goto(app.origin);

  const tabs = page.locator('iframe').contentFrame().getByRole('tablist').last().getByRole('tab');
  await expect(tabs).toHaveCount(5);
  await expect(page.getByText((await app.account('buyer')).password).first()).toBeVisible();
});

test('a route that is not built says so, and leads back', async ({ app }) => {
  await app.open({ account: 'seller' });
  await app.navigate('Sell');
  await expect(app.text('该功能暂未开放')).toBeVisible();
  await expect(app.text('首页')).toHaveCount(0);

  await app.back();
  await app.expectRoute('Tabbar');
  await expect(app.text('首页').first()).toBeVisible();
});
