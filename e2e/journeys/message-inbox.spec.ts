import { conversationsApi } from '#/core/api/imservice/conversations';
import { orderChatApi } from '#/core/api/order/orderChat';
import { siteMessagesApi } from '#/core/api/thirdbind/siteMessages';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { removeRow } from '#/e2e/support/removeRow';
import { expectServiceChat } from '#/e2e/support/serviceChat';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';

const rowWith = (app: App, text: string) => app.role('button').filter({ hasText: text });

async function showTab(app: App) {
  await app.tab('消息').click();
  await expect(app.button('热门活动')).toBeVisible();
  await app.settle();
}

async function openTab(app: App) {
  await app.open({ account: 'buyer' });
  await showTab(app);
}

async function say(app: App, text: string) {
  await app.field('消息').fill(text);
  await app.button('发送').click();
  await expect(app.text(text)).toHaveCount(1);
}

/** Scrolls on, page after page, until the text is in sight. */
const scrollTo = ({ page, text }: App, wanted: string) =>
  expect(async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 500);
    await expect(text(wanted)).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50] });

/** Counts the rows in sight, and those whose lower edge, with the separator, is covered by the next row. */
const edgesOfRows = ({ page }: App) =>
  page.locator('[data-cell]:visible').evaluateAll((cells) => {
    const boxes = cells.map((cell) => cell.getBoundingClientRect());
    // An overlap of less than half a point is a rounding error, and hides no separator.
    const isCovered = ({ top, bottom }: DOMRect) =>
      boxes.some((box) => box.top > top && box.top < bottom - 0.5);
    return { rows: boxes.length, covered: boxes.filter(isCovered).length };
  });

const countOn = async (app: App, name: '消息' | '订单') =>
  Number((await (name === '消息' ? app.tab(name) : app.button(name)).innerText()).replace(/\D/g, ''));

test("a buyer's message raises the seller's row, tile and tab, and reading clears them", async ({
  app: buyer,
  seller,
}) => {
  const order = ORDERS.paid;
  await seller.act('read-order-chat', { order, as: 'seller' });
  await showTab(seller);
  const counts = () => Promise.all([countOn(seller, '消息'), countOn(seller, '订单')]);
  const before = await counts();

  await openTab(buyer);
  await rowWith(buyer, order).click();
  await say(buyer, '我到仓库了');
  await expect(rowWith(seller, '我到仓库了').getByText('1', { exact: true })).toBeVisible();
  await expect.poll(counts).toEqual(before.map((count) => count + 1));

  await rowWith(seller, order).click();
  await expect(seller.role('heading', '与买家聊天中')).toBeVisible();
  await expect(seller.text('我到仓库了')).toHaveCount(1);
  await expect(buyer.text('未读')).toHaveCount(0);
  await seller.button('返回').click();
  await expect.poll(counts).toEqual(before);
  await expect(rowWith(seller, order).getByText('1', { exact: true })).toHaveCount(0);
});

test('a case is talked over in both groups, looked up and resolved', async ({ app }) => {
  await openTab(app);
  await app.button('售后').click();
  await expect(app.text(ORDERS.afterSaleOpen)).toBeVisible();
  await app.settle();
  await app.act('answer-in-chat', { chat: 'case', text: '已经补发了' });
  await rowWith(app, '已经补发了').click();
  await app.expectRoute('AfterOrderChatDetail', { afterID: CASES.open, title: '与卖家聊天中' });
  await expect(app.text('已经补发了')).toBeVisible();
  await say(app, '收到了，谢谢');
  await app.button('联系客服').click();
  await say(app, '请帮我核实');
  await app.button('返回').click();
  await app.button('返回').click();

  // The row opens the group in which its last message was written.
  await rowWith(app, '请帮我核实').click();
  await app.expectRoute('AfterOrderChatDetail', { afterID: CASES.open, title: '与接手客服聊天中' });
  await app.settle();
  await app.act('answer-in-chat', { chat: 'case', text: '不客气' });
  await expect(app.button('联系卖家')).toContainText('1');
  await app.button('联系卖家').click();
  await expect(app.text('不客气')).toBeVisible();
  await app.button('售后详情').click();
  await expect(app.text('到账的金币比订单少了 200 万')).toBeVisible();
  await expect(app.text('交易成功')).toBeVisible();
  await app.button('返回').click();
  await app.button('联系客服').click();
  await expect(app.button('联系卖家')).toHaveText('联系卖家');
  expect(await app.routes()).toHaveLength(3);

  await app.act('resolve-case', { case: CASES.open });
  await expect(app.text('售后处理完毕，无法发起会话。如需帮助，')).toBeVisible();
  await expect(app.field('消息')).toHaveCount(0);
  await app.role('link', '联系咨询客服').click();
  await expectServiceChat(app);
});

test('a buyer asks and buys, gets a card, removes that chat, and leaves nothing to the next user', async ({
  app,
}) => {
  await app.act('answer-in-chat', { chat: 'inquiry', text: '今天下单今天交付' });
  await app.act('send-goods-card');
  await openTab(app);

  await app.navigate('ProductInquiryList');
  await expect(app.text('没有更多了')).toBeVisible();
  await app.settle();
  expect(await edgesOfRows(app)).toEqual({ rows: 4, covered: 0 });
  await app.back();

  await rowWith(app, '今天下单今天交付').click();
  await say(app, '那我拍了');
  await app.button('查看商品').click();
  await app.expectRoute('GoodsDetail');
  await app.back();
  await app.expectRoute('ProductInquiryChat');
  await app.button('立即购买').click();
  await app.expectRoute('OrdinaryOrderSure', { shopNumber: GOODS.account });
  await app.navigate('Message');

  const direct = rowWith(app, '[商品信息]');
  await direct.click();
  await expect(app.role('log').getByText(/¥|￥/)).toBeVisible();
  await app.button('返回').click();
  await app.settle();
  await removeRow(app, direct);
  await expect(direct).toHaveCount(0);
  await scrollTo(app, '没有更多了');
  expect((await app.calls(conversationsApi.recent)).map(({ query }) => query.PageIndex)).toContain('2');

  await app.tab('我的').click();
  await app.button('退出登录').click();
  await app.button('确定').click();
  await expect(app.tab('消息')).toHaveText('消息');
  await app.signIn('frozen');
  await showTab(app);
  await expect(app.text(/^DD\d+$/)).toHaveCount(0);
  await rowWith(app, '已经是最低价了').click();
  await app.button('立即购买').click();
  await expect(app.text('您的账户购买商品功能已被冻结！')).toBeVisible();
});

test('unread site messages are paged without a gap, marked at once and deleted', async ({ app }) => {
  await openTab(app);
  await app.button('热门活动').click();
  await expect(app.frame().getByText('连续签到七天，积分翻倍')).toBeVisible();
  await app.navigate('Message');

  await app.navigate('SystemMessage', { selectIndex: 1 });
  await expect(app.tab('未读')).toContainText('25');
  await scrollTo(app, '没有更多了');
  await expect(app.tab('未读')).toHaveText('未读');
  const pages = (await app.calls(siteMessagesApi.markRead)).map(
    ({ body }) => JSON.stringify(body).match(/"Id"/g)?.length,
  );
  expect(pages).toEqual([20, 20, 5]);

  await app.navigate('Message');
  await app.signIn('merchant');
  await app.navigate('SystemMessage', { selectIndex: 3 });
  await expect(app.tab('商家警告')).toContainText('1');
  await app.button('一键已读').click();
  await expect(app.tab('商家警告')).toHaveText('商家警告');
  await app.button('删除').click();
  await expect(app.text('消息已删除！')).toBeVisible();
  await expect(app.text('什么都没找到呢～')).toBeVisible();
});

test('order chats are narrowed by chip and by sheet, and follow new messages', async ({ app }) => {
  await openTab(app);
  await app.button('订单').click();
  await app.role('radio', '支付成功').click();
  await rowWith(app, ORDERS.awaitingAgent).click();
  await expect(app.text('该订单正在等待分配客服，为了交易安全暂不支持查看')).toBeVisible();
  await expect(app.text(ORDERS.unpaid)).toHaveCount(0);

  await app.button('筛选').click();
  await app.role('radio', '正在发货').click();
  await expect(app.text(/^DD\d+$/)).toHaveText([ORDERS.shipping]);
  expect((await app.calls(orderChatApi.list)).at(-1)?.query).toMatchObject({ State: '10', RoleType: '1' });
  await expect(app.role('radio').and(app.page.locator('[aria-checked="true"]'))).toHaveCount(0);

  await app.act('say-in-order-chat', { order: ORDERS.shipping, text: '马上就好' });
  await expect(app.tab('买家订单')).toContainText('1');
  await rowWith(app, '马上就好').click();
  await expect(app.role('log').getByText('马上就好')).toBeVisible();
  await app.button('返回').click();
  await app.settle();
  await expect(app.tab('买家订单')).toHaveText('买家订单');
  await app.tab('卖家订单').click();
  await expect(app.role('radio')).toHaveCount(5);
});
