/*
 * Plays wallet journeys through the visible controls: withdrawing to a new bank card, paging
 * through the balance ledger, an empty ledger, and changing quick-pay cards. Every test enters
 * through `openFromWallet`, which takes an account and the wallet entry to press. What the screen
 * can't show, such as a doubled withdrawal or a surplus page request, is checked afterwards in the
 * recorded API calls. The page clock is installed before the app opens, and `wait` then spaces out
 * the steps.
 */
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { withdrawApi } from '#/core/api/newpay/withdraw';
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { describeCard, newCode, openFromWallet } from '#/e2e/support/wallet';

// The clock has to be in place before the app loads, so that the page's own timers run on it.
test.beforeEach(({ app }) => app.page.clock.install());

test('a user without a card adds one, withdraws with a fee and finds the row', async ({ app }) => {
  await app.act('set-funds', { account: 'newcomer', purse: 'balance', amount: 700 });
  await openFromWallet(app, 'newcomer', '我要提现');
  await expect(app.text('您还没有设置提现银行卡！')).toBeVisible();
  await wait(app, 10_000);
  await app.button('添加银行卡').click();

  await app.button(/^手机验证码/).click();
  const code = await newCode(app, '发送验证码');
  // A wrong code goes in first while the real one is kept in `code`. The real one must still work
  // after the failed try.
  await app.field('手机验证码').fill('000000');
  await app.button('下一步').click();
  await expect(app.text('验证码输入错误')).toBeVisible();
  await app.field('手机验证码').fill(code);
  await wait(app, 1500);
  await app.button('下一步').click();

  await describeCard(app);
  await app.button('确定添加').click();
  await expect(app.text('请阅读并同意用户授权协议')).toBeVisible();
  await app.role('checkbox', '我已阅读并同意').click();
  await wait(app, 1500);
  await app.button('确定添加').click();
  await expect(app.text('6214********5678')).toBeVisible();
  await app.button('返回').click();

  // The press leaves the field, which lowers the amount. It must not also submit it.
  await expect(app.text('尾号5678')).toBeVisible();
  // The account holds 700, so 900 is over the limit: the message appears and the field falls back
  // to 700.
  await app.field('提现金额').fill('900');
  await app.button('确定提现').click();
  await expect(app.text('超出可提现金额')).toBeVisible();
  await expect(app.field('提现金额')).toHaveValue('700');
  await app.settle();
  // A check for something hidden passes at once if nothing has opened yet, so it has to follow
  // `settle`.
  await expect(app.button('获取验证码')).toBeHidden();

  await wait(app, 1000);
  await app.button('确定提现').click();
  await app.field('验证码').fill(await newCode(app, '获取验证码'));
  await app.button('确定').dblclick();
  // The fee of 3.00 comes out of the amount: 700.00 leaves the balance, as the record below shows,
  // and 697.00 is announced here.
  await expect(app.text('697.00元')).toBeVisible();
  expect(await app.calls(withdrawApi.add)).toHaveLength(1);

  await app.button('查询提现记录').click();
  await expect(app.text('-700.00')).toBeVisible();
  await expect(app.text('处理中')).toBeVisible();
});

test('the balance ledger survives a failing page and a slow tab', async ({ app }) => {
  const pagesAsked = async () =>
    (await app.calls(fundInfoApi.ledger)).map(({ query }) => Number(query.PageIndex));
  async function scrollToEndUntil(text: string) {
    // The step up before the step down makes the list move even if it already stands at its end,
    // so each retry reaches the end anew.
    await expect(async () => {
      await app.page.mouse.wheel(0, -600);
      await app.page.mouse.wheel(0, 5000);
      await expect(app.text(text)).toBeVisible({ timeout: 1000 });
    }).toPass();
  }

  await openFromWallet(app, 'buyer', /^可用余额/);
  // Wheel events go to where the mouse is, so it must rest on the list first.
  await app.button('失败').hover();
  await app.override(fundInfoApi.ledger, { code: 1, message: '系统繁忙', times: 1 });
  await scrollToEndUntil('系统繁忙');
  await scrollToEndUntil('没有更多了');
  // Page 2 appears twice because its first request failed and was asked again. Nothing was
  // skipped, and nothing follows page 3.
  expect(await pagesAsked()).toEqual([1, 2, 2, 3]);

  // Delays the next ledger request alone, the one for the income tab, so that its answer comes in
  // after the expense tab has been chosen.
  await app.override(fundInfoApi.ledger, { delayMs: 500, times: 1 });
  await app.tab('余额收入').click();
  await app.tab('余额支出').click();
  await app.settle();
  await app.button('失败').click();
  await expect(app.text('收款账户信息有误，款项未扣除')).toBeVisible();
  // A sale is a row of the income tab. Seeing it here would mean that the late answer had replaced
  // the expense rows.
  await expect(app.text('出售商品')).toHaveCount(0);
});

test('an empty ledger does not request page after page', async ({ app }) => {
  await openFromWallet(app, 'newcomer', /^冻结金额/);
  await expect(app.text('什么都没找到呢～')).toBeVisible();
  await wait(app, 5000);
  await app.settle();
  expect((await app.calls(fundInfoApi.frozen)).length).toBeLessThanOrEqual(2);
});

test('a quick-pay card is made the default and deleted', async ({ app }) => {
  await openFromWallet(app, 'buyer', '银行卡管理');
  await app.tab('快捷支付银行卡').click();
  await app.button(/^广发银行/).click();
  await app.button('设为默认').click();
  await app.button(/^广发银行.*默认/).click();
  await app.button('删除').click();
  await app.button('确定').click();
  await expect(app.text('广发银行')).toBeHidden();
});
