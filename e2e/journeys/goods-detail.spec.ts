/*
 * Follows a buyer, a visitor or a restricted user from the details of some goods to what they can
 * do there: collect, buy, bid, ask the seller, share or charge again. Where a step leads is
 * checked by its route and parameters, and in places by the whole stack of routes, since a screen
 * left behind by mistake would not be visible. The sandbox accounts and goods are picked for their
 * state, such as frozen, unverified, under review or rejected, and this state decides which branch
 * a test meets.
 */
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { logInByPassword } from '#/e2e/support/login';
import { passRealName } from '#/e2e/support/realName';
import { expectServiceChat } from '#/e2e/support/serviceChat';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { FIRST_CHARGE_ACCOUNTS } from '#/sandbox/world/firstChargeAccounts';
import { GOODS } from '#/sandbox/world/goods/seeds';

/**
 * Serves both to find the goods on screen and to match the title that is handed to WeChat.
 */
const TITLE = /【110级剑客】186万战力/;

const show = (app: App, ShopNumber: string) => app.navigate('GoodsDetail', { ShopNumber });

test('a buyer reads an account, copies its number and collects it', async ({ app, context }) => {
  // Reading the clipboard back further down needs the browser's permission, which has to be
  // granted beforehand.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsListViewNew', {
    gameId: GAMES.flagship.Id,
    property: '账号',
    seacherTitle: '186万战力',
  });
  await app.text(TITLE).click();
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.account });

  await app.button('查看服务保障').click();
  await expect(app.text('该商品支持将账号信息过户给买家。')).toBeVisible();
  await app.button('关闭').click();

  await app.button('展开全部').click();
  await app.button('卖家上传截图 第5张').click();
  await expect(app.role('dialog').getByText(/5\s*\/\s*5/)).toBeVisible();
  await app.button('关闭').click();

  await app.tab('验证报告').click();
  await expect(app.text('账号安全验证报告')).toBeInViewport();
  // Wheel events go to wherever the pointer is, so it is moved over the page first.
  await app.page.mouse.move(200, 400);
  // One scroll may come too early to select the last tab, so the small move up and the long one
  // down are repeated. The check's short timeout of 300 ms lets `toPass` start the next try soon.
  await expect(async () => {
    await app.page.mouse.wheel(0, -30);
    await app.page.mouse.wheel(0, 5000);
    await expect(app.tab('交易流程')).toHaveAttribute('aria-selected', 'true', { timeout: 300 });
  }).toPass();

  await app.button('复制').click();
  await expect(app.text('复制成功')).toBeVisible();
  expect(await app.page.evaluate('navigator.clipboard.readText()')).toBe(GOODS.account);

  await app.button('回到顶部').click();
  await expect(app.tab('交易流程')).toBeHidden();

  await app.button('收藏').click();
  await expect(app.button('已收藏')).toBeVisible();
  await app.navigate('MyCollection');
  await expect(app.text(TITLE)).toBeVisible();
});

test.describe('a visitor who presses buy', () => {
  // Leaves each test of this group on the login, with a purchase waiting behind it.
  test.beforeEach(async ({ app }) => {
    await app.open();
    await show(app, GOODS.account);
    await app.button('立即购买').click();
    await app.expectRoute('Login');
  });

  const logIn = async (app: App) => logInByPassword(app, (await app.account('buyer')).userName);

  test('finds the confirmation open after logging in', async ({ app }) => {
    await logIn(app);
    await app.expectRoute('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });
    await app.settle();
    // The login is gone from the stack, so going back from the confirmation leads to the goods.
    expect(await app.routeNames()).toEqual(['Tabbar', 'GoodsDetail', 'OrdinaryOrderSure']);
  });

  test('and cancels the login is not led on by a later one', async ({ app }) => {
    // Closing the login must also drop the purchase that was waiting. The login that follows is
    // asked for by 联系卖家 instead, and may not lead on to buying.
    await app.button('关闭').click();
    await app.button('联系卖家').click();
    await logIn(app);
    await app.expectRoute('GoodsDetail');
    await app.settle();
    // An absent request proves something only after things have settled, hence the wait above.
    expect(await app.calls(shopDetailApi.buyable)).toEqual([]);
  });
});

test('a bid and a top-up reach their confirmations', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await show(app, GOODS.account);
  await app.button('求降价').click();
  await app.expectRoute('OrdinaryOrderSure', { shopNumber: GOODS.account, isReduction: true });
  await expect(app.field('您的出价')).toBeVisible();

  await show(app, GOODS.firstCharge);
  // 4.5折 means 45% of the price, so the 100 yuan tier costs the ¥45.00 shown on the confirmation.
  await expect(app.text('4.5折')).toBeVisible();
  await app.button('立即购买').click();
  await app.expectRoute('NumChargeOrderSure', { shopNumber: GOODS.firstCharge, isXc: false });
  await expect(app.button('确认订单 ¥45.00')).toBeVisible();
});

test('a frozen buyer is told so, and can turn to customer service', async ({ app }) => {
  await app.open({ account: 'frozen' });
  await show(app, GOODS.account);
  await app.button('立即购买').click();
  await expect(app.text('您的账户购买商品功能已被冻结！')).toBeVisible();
  await app.role('link', '联系客服').click();
  await expectServiceChat(app);
});

test('goods that are edited meanwhile lead to their new version; a closed game blocks buying', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await show(app, GOODS.account);
  await expect(app.text('￥1280.00')).toBeVisible();
  // The page loads again once the user's hub connection is up.
  await app.settle();
  // Changes the goods behind the open page, which goes on showing ￥1280.00. Pressing buy reveals
  // the newer version, now at ￥1152.00.
  await app.act('edit-goods', { number: GOODS.account });

  await app.button('立即购买').click();
  await app.button('点击查看最新商品').click();
  await expect(app.text('￥1152.00')).toBeVisible();
  await expect(app.button('点击查看最新商品')).toBeHidden();

  await show(app, GOODS.underMaintenance);
  await expect(app.text('游戏官方正在维护中')).toBeVisible();
  await expect(app.button('无法购买')).toBeDisabled();
});

test('a verified buyer consults the seller or customer service; others verify first', async ({ app }) => {
  await app.open({ account: 'newcomer' });
  await show(app, GOODS.account);
  await app.button('联系卖家').click();
  await app.expectRoute('ProductInquiryChat', {
    title: '与卖家聊天中',
    shopNo: GOODS.account,
    groupId: expect.stringMatching(/./),
  });
  await app.field('消息').fill('还能换绑吗？');
  await app.button('发送').click();
  await expect(app.field('消息')).toHaveValue('');
  await expect(app.text('还能换绑吗？')).toBeVisible();

  await show(app, GOODS.merchantAccount);
  await app.button('咨询客服').click();
  await app.expectRoute('RobotChat', { goodsNum: GOODS.merchantAccount });
  await expect(app.text(/^您好，我是客服小岚/)).toBeVisible();
  const depth = (await app.routes()).length;
  await app.button('查看详情').click();
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.merchantAccount });
  // One route fewer than before: the chat was closed and the details beneath it came back, where
  // opening them anew would have made the stack longer.
  expect(await app.routes()).toHaveLength(depth - 1);

  await app.signIn('unverified');
  await show(app, GOODS.account);
  await app.button('联系卖家').click();
  await passRealName(app);
  // Passing the verification does not resume the chat, so the button is pressed a second time.
  await app.button('联系卖家').click();
  await app.expectRoute('ProductInquiryChat');
});

test('goods are shared to WeChat when it is installed', async ({ app }) => {
  await app.open({ sdk: { 'weChat.isInstalled': false } });
  await show(app, GOODS.account);
  await app.button('分享').click();
  await app.button('微信').click();
  await expect(app.text('未安装微信！')).toBeVisible();

  // Changes the answer while the page stays open, so the app has to ask again at each share and
  // not keep the earlier result.
  await app.sdk.answer({ 'weChat.isInstalled': true });
  await app.button('分享').click();
  await app.button('朋友圈').click();
  const page = {
    url: `https://m.velmora.test/#/goods_detail?ShopNumber=${GOODS.account}`,
    title: expect.stringMatching(TITLE),
    description: expect.stringMatching(/^苍穹剑歌\/.+\/剑啸九天$/),
  };
  // The array holds a single call, so the earlier press on 微信 without the app installed must not
  // have shared anything.
  await expect.poll(() => app.sdk.calls('weChat.share')).toMatchObject([{ args: [page, 1] }]);
});

test('goods under review, rejected goods and an unknown number each have their page', async ({ app }) => {
  await app.open();
  await show(app, GOODS.underReview);
  // The details are replaced by the review page and not kept beneath it, so going back cannot land
  // on them.
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar', 'CheckingView']);
  await expect(app.text('商品正在审核中')).toBeVisible();

  await show(app, GOODS.rejected);
  await app.button('返回首页').click();
  // Only the tab bar is left on the stack, with neither the details nor the rejection page under
  // it.
  await expect.poll(async () => (await app.routes()).length).toBe(1);

  await show(app, 'ZH00000000000000-00000');
  await expect(app.text('商品不存在')).toBeVisible();
  await expect(app.button('分享')).toBeHidden();
  await app.button('返回').click();
  await expect.poll(async () => (await app.routes()).length).toBe(1);
});

test('a first-charge account leads to the repeat charge of its game', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsListViewNew', { gameId: GAMES.mobileFlagship.Id, property: '首充类型' });
  await app.tab('续充').click();

  await app.field('首充账号').fill('nobody');
  await app.button('立即验证').click();
  await expect(app.text('您输入的首充账号不存在')).toBeVisible();

  await app.field('首充账号').fill(FIRST_CHARGE_ACCOUNTS.severalGames);
  await app.button('立即验证').click();
  // The account has charged in more than one game. A game without goods for a repeat charge is
  // listed, but cannot be chosen.
  await expect(app.button(/暂无续充商品/)).toBeDisabled();
  await app.button(new RegExp(GAMES.mobileFlagship.Name)).click();
  // `isXc` is true on this way, whereas buying the same goods from their details sends false.
  await app.expectRoute('NumChargeOrderSure', { shopNumber: GOODS.firstCharge, isXc: true });
  await expect(app.field(/100元档.*数量$/)).toBeVisible();
});
