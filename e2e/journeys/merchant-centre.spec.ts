import { MerchantType } from '#/core/api/merchant/merchantInfo';
import type { App } from '#/e2e/support/app';
import { wait } from '#/e2e/support/clock';
import { expect, test } from '#/e2e/support/fixtures';
import { openCoinList } from '#/e2e/support/ordering';
import { payAtCashier } from '#/e2e/support/payments';
import { pick } from '#/e2e/support/pickers';
import { RECYCLE_MERCHANT } from '#/sandbox/world/merchants/kinds';
import { ORDERS } from '#/sandbox/world/orders/seeds';

test.beforeEach(({ app }) => app.page.clock.install());

const openCentre = (app: App, merchantType: number) =>
  app.navigate('MerchantManagerCenter', { merchantType });

async function openRich(app: App, account: string) {
  await app.act('set-funds', { account, purse: 'diamonds', amount: 5000 });
  await app.open({ account });
}

test('a merchant rests, tops up the deposit and reads a warning', async ({ app }) => {
  await openRich(app, 'merchant');
  await openCentre(app, MerchantType.CouponMall);
  for (const state of ['休息中', '营业中']) {
    await app.role('switch', '营业状态').click();
    await app.button('确定').click();
    await expect(app.text(state)).toBeVisible();
    await wait(app, 1000);
  }

  await app.button('补交保证金').click();
  await app.field('补交金额').fill('0.5');
  await app.button('立即支付').click();
  await expect(app.text('输入格式不正确')).toBeVisible();
  await wait(app, 1000);
  await app.field('补交金额').fill('320');
  await app.button('立即支付').click();
  await payAtCashier(app, 'merchant');
  await app.expectRoute('MerchantManagerCenter', { merchantType: 11 });
  await expect(app.button(/^保证金余额\s*500.00元/)).toBeVisible();

  await app.act('warn-merchant', { merchant: 'merchant/11', reason: '描述与商品不符，已记警告一次。' });
  await app.button(/^被警告次数/).click();
  await expect(app.tab(/^商家警告/)).toHaveAttribute('aria-selected', 'true');
  await expect(app.text('描述与商品不符，已记警告一次。')).toBeVisible();
});

test('a recycle merchant changes the greeting, and a suspended one learns why', async ({ app }) => {
  await app.open({ account: 'trader' });
  await openCentre(app, RECYCLE_MERCHANT);
  await app.button('设置招呼语').click();
  await app.field('招呼语').fill('您好，请问要出售哪个区服的账号？');
  await app.button('确定').click();
  await app.expectRoute('MerchantManagerCenter');
  await app.settle();
  await app.button('设置招呼语').click();
  await expect(app.field('招呼语')).toHaveValue('您好，请问要出售哪个区服的账号？');

  await openCentre(app, MerchantType.Receiving);
  await app.button(/商家服务被暂停/).click();
  await expect(app.text('多次超时未付款，暂停服务7天。')).toBeVisible();
});

test('a mall merchant gives up a category and gains two', async ({ app }) => {
  await openRich(app, 'merchant');
  await openCentre(app, MerchantType.Mall);
  await app.button(/^获准经营类目\s*12/).click();
  await app.button('撤销').nth(1).click();
  await expect(app.text(/^撤销后，技术服务费不予退还/)).toBeVisible();
  await app.button('确定').click();
  await expect(app.text('所选经营类目已撤销')).toBeVisible();

  await app.button('追加经营类目').click();
  for (const choices of [
    ['荒野方舟纪', '游戏币'],
    ['铁血远征', '游戏币', '曙光服'],
  ]) {
    await app.button(/^添加经营类目/).click();
    await pick(app, '网络游戏', ...choices);
    await app.button('确定').click();
    await app.settle();
  }
  const open = await app.routeNames();
  await app.button('提交').click();
  await payAtCashier(app, 'merchant');
  await app.expectRoute('AdditionalBusinessCategory', { merchantType: 6 });
  await expect.poll(app.routeNames).toEqual(open);
  await expect(app.text('申请已提交，请等待审核！')).toBeVisible();
  await expect(app.text('铁血远征/曙光服/游戏币')).toBeVisible();

  await app.act('approve-categories', { merchant: 'merchant/6' });
  await app.button('返回').click();
  await app.button(/^获准经营类目\s*13/).click();
  await expect(app.text('有新进度啦')).toBeVisible();
  await app.button('追加经营类目').click();
  await app.button('我知道了').click();
  await app.button(/^获准经营类目/).click();
  await expect(app.text('曙光服/游戏币')).toBeVisible();
  await expect(app.text('有新进度啦')).toBeHidden();
});

test('a new receiving merchant buys flow packets, and uses them up', async ({ app }) => {
  await openRich(app, 'buyer');
  await app.navigate('ApplyMechant', { merchantType: MerchantType.Receiving, name: '收货商家' });
  await app.field('商家名称').fill('星河收货');
  await app.field('联系QQ').fill('12345678');
  await app.field('商家简介').fill('专业收货五年，十分钟内付款。');
  await app.role('checkbox', '我已阅读并同意').click();
  await app.button('支付保证金').click();
  await payAtCashier(app);
  await app.expectRoute('MerchantManagerCenter', { merchantType: '8' });

  const below = await app.routeNames();
  await app.button(/^收货流量包\s*0个可用/).click();
  for (const tier of ['青铜流量包', '黄金流量包']) {
    await app.button('购买流量包').click();
    await app.button(new RegExp(`^${tier}`)).click();
    await payAtCashier(app);
    await app.expectRoute('MerchantFlowPacket');
    await expect(app.text(tier)).toBeVisible();
    await expect.poll(app.routeNames).toEqual([...below, 'MerchantFlowPacket']);
  }
  await app.button('使用').first().click();
  await expect(app.text('使用中')).toBeVisible();

  await app.act('advance-clock', { minutes: 31 * 24 * 60 });
  await app.tab('不可用流量包').click();
  await app.button('删除').click();
  await expect(app.text('无效流量包已删除！')).toBeVisible();
  await expect(app.text('暂无内容')).toBeVisible();
  await openCentre(app, MerchantType.Receiving);
  await expect(app.button(/^收货流量包\s*1个可用/)).toBeVisible();
});

test('the goods list invites new merchants, and the fee of a receiving order leads to the packets', async ({
  app,
}) => {
  await openCoinList(app);
  await app.button('虚位以待').click();
  await app.expectRoute('MerchantApplication');
  await expect(app.button(/^收货商家\s*立即申请/)).toBeVisible();

  await app.signIn('merchant');
  await app.navigate('BuyerOrderDetial', { orderId: ORDERS.receivingShipped });
  await app.button('降低手续费').click();
  await app.button('购买流量包').click();
  await expect(app.text('使用中')).toBeVisible();
  await app.button('返回').click();
  await app.expectRoute('BuyerOrderDetial');
});
