import { chatApi } from '#/core/api/imservice/chat';
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import type { App } from '#/e2e/support/app';
import { pull } from '#/e2e/support/chat';
import { expect, test } from '#/e2e/support/fixtures';
import { readImageCode } from '#/e2e/support/login';
import { payAtCashier } from '#/e2e/support/payments';
import { choosePictures } from '#/e2e/support/pictures';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import { said } from '#/sandbox/world/chats/content';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

async function openChat(app: App, order: string) {
  await app.open({ account: 'buyer' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(order));
  await expect(app.role('log')).toBeVisible();
}

async function say(app: App, text: string) {
  await app.field('消息').pressSequentially(text);
  await app.field('消息').press('Enter');
}

test('buyer and seller talk in two browsers', async ({ app: buyer, seller }) => {
  await openChat(buyer, ORDERS.shipping);
  await say(buyer, '在吗 vip>5');
  await expect(buyer.text('在吗 vip>5')).toBeInViewport();
  await expect(buyer.field('消息')).toBeFocused();
  await expect(buyer.text('未读')).toBeVisible();

  await seller.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.shipping, 'seller'));
  await expect(seller.text('在吗 vip>5')).toHaveCount(1);
  await expect(buyer.text('未读')).toHaveCount(0);

  await seller.button('表情').click();
  await seller.button('[/clap]').click();
  await seller.button('发送').click();
  await expect(buyer.role('img', '[/clap]')).toHaveCount(1);

  await buyer.button('发送图片或视频').click();
  await choosePictures(buyer, () => buyer.button('相册').click(), 2);
  await expect(seller.button('查看图片')).toHaveCount(2);

  await buyer.field('消息').fill('@');
  await expect(buyer.button('接手客服')).toBeVisible();
  await buyer.field('消息').click();
  await expect(buyer.button('接手客服')).toHaveCount(0);
  await buyer.field('消息').fill('看@');
  await buyer.button('接手客服').click();
  await say(buyer, '请看一下');
  await expect(seller.text('看@客服请看一下')).toBeInViewport();
  // The message is addressed to the agent, so it stays unread after the seller has read it.
  await expect(buyer.text('未读')).toHaveCount(1);
  await buyer.act('read-order-chat', { order: ORDERS.shipping, as: 'agent' });
  await expect(buyer.text('未读')).toHaveCount(0);

  await seller.button('马上发货').click();
  await expect(buyer.role('log').getByText('马上发货')).toBeInViewport();
});

test('the history is pulled to its start, and the two groups lead to each other', async ({ app }) => {
  const order = ORDERS.preparing;
  await openChat(app, order);
  await expect(app.text('装备取出来了，点我交易')).toBeInViewport();
  await app.settle();
  for (const pages of [2, 3]) {
    await pull(app);
    await expect.poll(async () => (await app.calls(chatApi.history)).length).toBe(pages);
    await app.settle();
    // The reader keeps their place.
    if (pages === 2) await expect(app.text('邮寄行不行')).toBeInViewport();
  }
  await expect(app.text('下拉查看更早的消息')).toHaveCount(0);
  await app.page.mouse.wheel(0, -20_000);
  await expect(app.text('买家已付款。请勿脱离平台交易，谨防受骗。')).toBeInViewport();

  await app.act('say-in-order-chat', { order, as: 'agent to buyer', text: '需要帮忙吗' });
  await expect(app.button('联系客服')).toContainText('1');
  await app.button('联系客服').click();
  await expect(app.text('需要帮忙吗')).toBeVisible();
  await app.button('联系卖家').click();
  await expect(app.role('heading', '与卖家聊天中')).toBeVisible();
  expect(await app.routes()).toHaveLength(2);
  await expect(app.button('联系客服')).toHaveText('联系客服');
});

test('the end of a chat stays in sight as late pictures grow, and a user who reads further up keeps their place', async ({
  app,
}) => {
  const order = ORDERS.preparing;
  await app.page.route(/\/pictures\//, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await openChat(app, order);
  await expect(app.text('装备取出来了，点我交易')).toBeInViewport();
  for (const kind of ['picture', 'picture']) await app.act('show-in-order-chat', { order, kind });
  await expect(app.button('查看图片').last()).toBeInViewport({ ratio: 1 });
  await app.settle();
  await expect(app.button('查看图片').last()).toBeInViewport({ ratio: 1 });

  await app.page.mouse.move(200, 400);
  await app.page.mouse.wheel(0, -1200);
  await app.settle();
  const read = app.text('看到了，重新组你');
  await expect(read).toBeInViewport();
  const place = await read.boundingBox();
  await app.act('say-in-order-chat', { order, text: '还在吗' });
  await app.act('read-order-chat', { order });
  await app.setAppState('background');
  await app.act('say-in-order-chat', { order, text: '人呢' });
  await app.setAppState('active');
  await app.settle();
  await app.button('表情').click();
  await app.settle();
  expect(await read.boundingBox()).toEqual(place);
  await say(app, '来了');
  await expect(app.text('来了')).toBeInViewport();
});

test('no message is lost or doubled by the background, a lost connection or an expired sign', async ({
  app,
}) => {
  const order = ORDERS.paid;
  await openChat(app, order);
  await app.setAppState('background');
  await app.act('say-in-order-chat', { order, text: '我上线了' });
  await app.setAppState('active');
  await expect(app.text('我上线了')).toHaveCount(1);

  await app.act('drop-connection', { hub: 'im' });
  await app.settle();
  await say(app, '刚才断线了');
  await expect(app.text('刚才断线了')).toHaveCount(1);

  await app.act('expire-sign');
  await say(app, '还在吗');
  await expect(app.text('还在吗')).toHaveCount(1);
});

test('videos, pictures and links open, but not the contract of an ended order', async ({ app }) => {
  const order = ORDERS.paid;
  await openChat(app, order);
  await app.act('show-in-order-chat', { order, kind: 'video' });
  await expect(app.button('播放视频')).toContainText(/00:\d\d/);
  await app.button('播放视频').click();
  await app.expectRoute('VideoView');
  await expect(app.page.locator('video')).not.toHaveJSProperty('currentTime', 0);
  await app.back();

  await app.act('say-in-order-chat', { order, text: pictures.item('proof') });
  await app.button('查看图片').click();
  await expect(app.role('img', '第1张图片')).toBeVisible();
  await app.button('关闭').click();

  const contract = addressOf('contract', '/sign');
  await app.act('say-in-order-chat', { order, text: `请签署 ${contract}` });
  await app.role('link', contract).click();
  await expect(app.frame().getByText('虚拟物品交易合同')).toBeVisible();
  await app.button('返回').click();

  await app.act('complete-order', { order });
  await app.emit('orderChanged', {});
  await expect(app.button('申请售后')).toBeVisible();
  await app.role('link', contract).click();
  await expect(app.text('合同已失效，不支持继续签署')).toBeVisible();
});

test('with 2,000 messages loaded, only those near the screen are drawn', async ({ app }) => {
  const GroupId = orderChatParams(ORDERS.paid).buyerSellerGroupID ?? '';
  const data = Array.from({ length: 2000 }, (_, index) => ({
    GroupId,
    MsgNum: index - 2000,
    Content: said(`第 ${index + 1} 条`),
    CreateDate: '2025-01-01 10:00:00',
  }));
  await app.override(chatApi.history, { data });
  await openChat(app, ORDERS.paid);
  await expect(app.text('第 2000 条')).toBeInViewport();

  await app.act('say-in-order-chat', { order: ORDERS.paid, text: '最新的一条' });
  await expect(app.text('最新的一条')).toBeInViewport();
  expect(await app.text(/^第 \d+ 条$/).count()).toBeLessThan(40);
});

test('the buyer pays, reminds and confirms receipt from the chat', async ({ app }) => {
  const order = ORDERS.unpaid;
  await app.open({ account: 'buyer', os: 'android' });
  await app.navigate('OrderServiceChatDetail', orderChatParams(order));
  await app.override(payOrderApi.create, { delayMs: 400, times: 1 });
  await app.button('立即支付').dblclick();
  await app.expectRoute('CashDesk', { isFinish: false, isDismiss: true });
  expect(await app.routes()).toHaveLength(3);
  expect((await app.calls(orderActionsApi.pay)).filter(({ code }) => code === 0)).toHaveLength(1);

  await payAtCashier(app);
  await app.expectRoute('OrderServiceChatDetail');
  expect(await app.routes()).toHaveLength(2);
  await app.button('提醒发货').click();
  await expect(app.button('立即支付')).toHaveCount(0);
  await expect(app.text('发货提醒已发送！')).toBeVisible();
  await app.button('提醒发货').click();
  await expect(app.text('每隔5分钟可再次提醒！')).toBeVisible();

  await app.act('seller-ships', { order });
  await app.act('set-verify-way', { account: 'buyer', way: String(VerifyWay.Phone) });
  await app.back();
  await app.navigate('OrderServiceChatDetail', orderChatParams(order));
  await app.button('确认收货').click();
  const confirm = app.role('dialog', '确认收货').getByRole('button', { name: '确认收货' });
  await app.button('获取验证码').click();
  await expect(app.button(/^\d+ s后重新获取$/)).toBeDisabled();
  await app.field('请输入验证码').fill('0');
  await app.role('checkbox').click();
  await confirm.click();
  await expect(app.text('验证码错误')).toBeVisible();
  await app.field('请输入验证码').fill((await app.inbox()).at(-1)?.code ?? '');
  await confirm.click();
  await app.button('申请售后').click();
  await app.expectRoute('ServiceApply', { orderInfo: { Id: order } });
});

test('the seller agrees to one request to cancel, and calls customer service in on another', async ({
  app: buyer,
  seller,
}) => {
  await seller.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.paid, 'seller'));
  await openChat(buyer, ORDERS.paid);
  await buyer.button('订单详情').click();
  await buyer.button('申请取消').click();
  await buyer.role('radio', '拍错了区服').click();
  await buyer.button('提交申请').click();

  await expect(seller.text('取消原因：拍错了区服')).toBeVisible();
  await seller.button('同意取消').click();
  const code = await readImageCode(seller);
  await seller.field('图形验证码').fill('0000');
  await seller.button('确认').click();
  await expect(seller.text('验证码输入错误')).toBeVisible();
  await seller.field('图形验证码').fill(code);
  await seller.button('确认').click();
  await expect(seller.text('订单已关闭，如需帮助请联系咨询客服')).toBeVisible();
  await expect(seller.field('消息')).toHaveCount(0);
  await expect(seller.role('link', '联系咨询客服')).toBeVisible();
  await buyer.button('返回').click();
  await expect(buyer.role('link', '联系咨询客服')).toBeVisible();

  await seller.navigate('OrderServiceChatDetail', orderChatParams(ORDERS.cancelRequested, 'seller'));
  await seller.button('客服介入').click();
  await expect(seller.text('客服介入中…')).toBeVisible();
  await expect(seller.button('同意取消')).toHaveCount(0);
});
