/*
 * Drives the desk, the page that shows the app in a frame beside controls for demo accounts and
 * for the other party to a trade. The first test checks the frame and the desk's console object.
 * The two longer ones play a purchase and a sale through: `openAs` prepares the desk and signs in,
 * then steps inside the frame alternate with desk buttons that act for the other side. Each such
 * action needs the state that the preceding steps in the app have produced.
 */
import type { Page } from '@playwright/test';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';

test('the desk shows the app with its five tabs', async ({ app, page }) => {
  await app.open();
  await page.goto(app.origin);

  const tabs = page.locator('iframe').contentFrame().getByRole('tablist').first().getByRole('tab');
  await expect(tabs).toHaveCount(5);
  await expect(page.getByText((await app.account('buyer')).password).first()).toBeVisible();

  // The string is evaluated in the desk's own page, not in the frame, so it also proves that the
  // desk can steer the app.
  await page.evaluate("velmora.navigate('CdkExchange')");
  expect(await page.evaluate('velmora.routes().at(-1).name')).toBe('CdkExchange');
});

/** Starts the app in the desk's frame for the very first time, and logs a demo account in. */
async function openAs(account: 'buyer' | 'seller', { app, page }: { app: App; page: Page }) {
  await app.act('pop-up-advert');
  await page.setViewportSize({ width: 1280, height: 720 });
  await page.goto(app.origin);

  const phone = page.getByTitle('Velmora').contentFrame();
  // Looks inside the frame only. String names must match in full, so '确定' does not also find a
  // longer label; regular expressions are unaffected by `exact`.
  const control = (role: Parameters<App['role']>[0], name: string | RegExp) =>
    phone.getByRole(role, { name, exact: true });
  async function fillIn(name: string, text: string) {
    // The keyboard types into whatever has the focus, so the click has to come first.
    await control('textbox', name).click();
    await page.keyboard.type(text);
  }
  /**
   * Acts as the other party with a button of the desk. Waits until the desk proposes the order or goods of this title.
   */
  async function act(name: string, title: string) {
    const button = page.getByRole('button', { name });
    // The option selected in the button's own form decides what the action applies to. Clicking
    // before it names the right title could act on another order.
    await expect(page.locator('form', { has: button }).locator('option:checked').first()).toContainText(
      title,
    );
    await expect(button).toBeInViewport();
    await button.click();
    await expect(page.getByText(`${name}: done`)).toBeVisible();
  }

  // The app's first-start dialogs are answered before the desk signs in.
  await control('button', '同意').click();
  await control('button', '关闭').click();
  await page.getByRole('button', { name: `Sign in as ${account}` }).click();
  await expect(page.getByText(`Signed in as ${account}`)).toBeVisible();
  return { phone, control, fillIn, act };
}

test("the README's purchase needs only the desk", async ({ app, page }) => {
  test.slow();
  const { phone, control, fillIn, act } = await openAs('buyer', { app, page });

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
  // The same text may also exist in a screen that is currently hidden, so only visible matches
  // count.
  await expect(phone.getByText('买家已付款，等待发货').filter({ visible: true })).toBeVisible();

  await act('The seller ships', '流光壁垒');
  await control('button', '订单详情').click();
  await control('button', '确认收货').click();
  await fillIn('支付密码', '258369');
  await control('checkbox', '同意打款给卖家').click();
  // The dialog and its button share a name, so the button is looked up within the dialog.
  await control('dialog', '确认收货').getByRole('button', { name: '确认收货' }).click();
  await expect(control('heading', '交易成功')).toBeVisible();
});

test("the README's sale brings the announced income into the balance", async ({ app, page }) => {
  test.slow();
  const { phone, control, fillIn, act } = await openAs('seller', { app, page });
  // Takes the first run of digits and dots: '我的余额 88.50' gives 88.5. Text without a number gives
  // NaN, which fails every comparison, so a poll simply tries again.
  const numberIn = async (text: Promise<string | null>) => Number((await text)?.match(/[\d.]+/)?.[0]);
  const balance = () => numberIn(control('button', /^我的余额 \d/).getAttribute('aria-label'));
  async function goBack(screens: number) {
    for (let left = screens; left > 0; left--) await control('button', '返回').click();
  }
  await control('tab', '我的').click();
  // Read before anything is sold, as the base for the comparison at the end.
  const before = await balance();

  await control('tab', '我要卖').click();
  await control('group', '热门推荐').getByRole('button', { name: '苍穹剑歌' }).click();
  // In the order in which the picker asks. Each choice reveals the next one, and the last reveals
  // the button for phone notification.
  const choices = ['游戏币', '电信一区', '剑啸九天', '卖家发货'].map((option) => control('radio', option));
  const callOffer = control('button', '交易时电话通知我');
  for (const [index, choice] of choices.entries()) {
    const next = choices[index + 1] ?? callOffer;
    // The picker ignores a tap that follows within a second.
    await expect(async () => {
      // A retry skips the click if the next control has appeared meanwhile, so a choice that has
      // already worked is not tapped again.
      if (!(await next.isVisible())) await choice.click({ timeout: 1000 });
      await expect(next).toBeVisible({ timeout: 1000 });
    }).toPass();
  }
  await callOffer.click();
  await control('radio', '当面交易').click();
  await fillIn('数量', '1000');
  await control('button', '价格').click();
  await fillIn('价格', '88');
  await control('button', '完成').click();
  await fillIn('出货角色', 'Bob');
  await control('checkbox', '同意用户服务协议').click();
  // The label's parent holds both the label and the amount.
  const announced = () => numberIn(phone.getByText('预估收入：').locator('..').textContent());
  // Waits for the estimate to be worked out; an amount still missing or zero would make the final
  // check meaningless.
  await expect.poll(announced).toBeGreaterThan(0);
  const income = await announced();
  await control('button', '确认发布').click();
  await control('radio', /./).nth(1).click();
  await control('button', '确定').click();

  await act('A buyer buys it', '1000万金');
  await goBack(3);
  await control('tab', '我的').click();
  await control('group', '我是卖家')
    .getByRole('button', { name: /^已支付/ })
    .click();
  await control('button', /1000万金/)
    .first()
    .click();
  await control('button', '上传截图').click();
  // Starts listening before the click that opens the chooser, and is awaited afterwards. Awaiting
  // it here would block the click.
  const chooser = page.waitForEvent('filechooser');
  await control('dialog', /./).getByRole('button', { name: '上传图片' }).click();
  await (await chooser).setFiles('assets/app/icon.png');
  await control('button', '确认上传').click();
  await control('button', '发货完成').click();

  await act('The buyer confirms receipt', '1000万金');
  await goBack(2);
  // Polls until the income has arrived. The comparison is approximate because sums of decimal
  // fractions are not exact: 0.1 + 0.2 is not quite 0.3.
  await expect.poll(balance).toBeCloseTo(before + income);
});
