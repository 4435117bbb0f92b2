import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';

test('the desk shows the app with its five tabs', async ({ app, page }) => {
  await app.open();
  await page.goto(app.origin);

  const tabs = page.locator('iframe').contentFrame().getByRole('tablist').first().getByRole('tab');
  await expect(tabs).toHaveCount(5);
  await expect(page.getByText((await app.account('buyer')).password).first()).toBeVisible();

  await page.evaluate("velmora.navigate('CdkExchange')");
  expect(await page.evaluate('velmora.routes().at(-1).name')).toBe('CdkExchange');
});

test("the README's purchase needs only the desk", async ({ app, page }) => {
  test.slow();
  await app.act('pop-up-advert');
  await page.setViewportSize({ width: 1280, height: 720 });
  await page.goto(app.origin);

  const phone = page.getByTitle('Velmora').contentFrame();
  const control = (role: Parameters<App['role']>[0], name: string | RegExp) =>
    phone.getByRole(role, { name, exact: true });
  async function fillIn(name: string, text: string) {
    await control('textbox', name).click();
    await page.keyboard.type(text);
  }

  await control('button', '同意').click();
  await control('button', '关闭').click();
  await page.getByRole('button', { name: 'Sign in as buyer' }).click();
  await expect(page.getByText('Signed in as buyer')).toBeVisible();

  await control('tab', '我要买').click();
  await control('group', '热门推荐').getByRole('button', { name: '苍穹剑歌' }).click();
  await control('radio', '电信一区').click();
  await control('radio', '剑啸九天').click();
  await control('tab', '装备').click();
  await control('button', /^卖家发货 .*史诗·流光壁垒/).click();

  await control('button', '立即购买').click();
  await fillIn('收货角色', 'Ann');
  await control('checkbox', '同意用户服务协议').click();
  await control('button', /^确认订单/).click();

  await control('button', '立即支付').click();
  await fillIn('支付密码', '258369');
  await control('button', '确定').click();
  await expect(phone.getByText('买家已付款，等待发货').filter({ visible: true })).toBeVisible();

  const ship = page.getByRole('button', { name: 'The seller ships' });
  await expect(page.locator('form', { has: ship }).locator('option:checked')).toContainText('流光壁垒');
  await expect(ship).toBeInViewport();
  await ship.click();
  await expect(page.getByText('The seller ships: done')).toBeVisible();
  await control('button', '订单详情').click();
  await control('button', '确认收货').click();
  await fillIn('支付密码', '258369');
  await control('checkbox', '同意打款给卖家').click();
  await control('dialog', '确认收货').getByRole('button', { name: '确认收货' }).click();
  await expect(control('heading', '交易成功')).toBeVisible();
});
