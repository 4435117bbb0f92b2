/*
 * Follows the app from its start through the tabs: consent, caches, the Mine tab, notifications,
 * updates, permissions and the binding of a phone. The tests set up the simulated backend and the
 * device's answers first, then open or reload the app and check the screen, the route and the
 * recorded SDK calls. Two helpers carry the repeated steps, one for a restart that keeps the
 * browser's storage and one for a tapped notification. Where a setting is to affect a start, it
 * has to be made before that start.
 */
import { APPLY_NOTICE_DATE } from '#/core/constants/storageKeys';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { bindFirstPhone } from '#/e2e/support/verification';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * Reloads the page instead of opening the app anew, so local storage and cookies survive as they
 * would on a device.
 */
async function restart(app: App) {
  await app.settle();
  await app.page.reload();
}

/**
 * Fetches the payload for this kind of notification first and then emits it as the event the app
 * listens to, so the caller needs to know only the kind.
 */
async function tapNotification(app: App, kind: string) {
  const { notification } = (await app.act('notification', { kind })) as { notification: object };
  await app.emit('SendRemoteNoti', notification);
  await app.settle();
}

test('a first start asks for consent, and a restart without services shows the caches', async ({ app }) => {
  // Set before the app opens, so that the advert is there on the very first start; it is closed
  // below, after the consent.
  await app.act('pop-up-advert');
  await app.open({ consent: false });
  await app.role('link', '《隐私政策》').click();
  await expect(app.frame().getByRole('heading', { name: '隐私政策' })).toBeVisible();
  await app.back();
  await app.button('同意').click();
  await app.button('关闭').click();

  // Dragging the carousel turns it and opens nothing.
  await app.button(/^轮播广告/).hover({ position: { x: 300, y: 50 } });
  // The label is read before the drag, because it is the only way to tell afterwards that another
  // picture has taken this one's place.
  const shown = await app.button(/^轮播广告/).getAttribute('aria-label');
  await app.page.mouse.down();
  // The pointer goes from 300 pixels inside the banner to 60 in the window. The eight steps send
  // moves in between, as a finger would, where a single jump would send one.
  await app.page.mouse.move(60, (await app.button(/^轮播广告/).boundingBox())?.y ?? 0, { steps: 8 });
  await app.page.mouse.up();
  await expect(app.button(shown ?? '')).toBeHidden();
  await app.expectRoute('Tabbar');

  await app.button(/^轮播广告/).click();
  // A plain click does open a screen, so two routes are on the stack where the drag above left
  // only the tab bar.
  await expect.poll(app.routes).toHaveLength(2);
  await app.back();
  await app.button(/^【公告】/).click();
  await expect(app.role('heading', '公告详情')).toBeVisible();
  await expect(app.frame().getByRole('paragraph').first()).toBeVisible();
  await app.back();
  await app.tab('手游').click();
  await app.button('萌宠小镇').click();
  await app.expectRoute('GoodsListViewNew', { gameId: expect.any(String) });

  await app.settle();
  // The requests aborted below are reported as errors by the browser, so they have to be allowed
  // before the first one fails.
  app.allowErrors(/ERR_FAILED/);
  await app.page.route(/\/api\//i, (request) => request.abort());
  // With every API request aborted, what is drawn after this reload can't come from a fresh
  // answer.
  await app.page.reload();
  for (const name of ['账号回收', '苍穹剑歌', '活动2', /^轮播广告/, /^【公告】/]) {
    await expect(app.button(name)).toBeVisible();
  }
  // The consent given at the first start is remembered as well, so the question doesn't return.
  await expect(app.button('同意')).toBeHidden();
});

test('a day on the Mine tab, from the check-in to the sign-out', async ({ app }) => {
  await app.open({ account: 'buyer' });
  await expect(app.text('猜你喜欢')).toBeVisible();
  await app.tab('我的').click();
  await expect(app.button('我的积分 1280')).toBeVisible();
  await app.settle();
  await app.button('签到领积分').click();
  await expect(app.text('您已连续签到3天')).toBeVisible();
  await expect(app.text('额外奖励：积分+200')).toBeVisible();
  await app.button('我知道了').click();
  // The points go from 1280 to 1490, which is 210 more: the extra 200 announced above and 10
  // besides.
  await expect(app.button('我的积分 1490')).toBeVisible();
  await expect(app.button('已签到')).toBeDisabled();

  // Going offline has to be confirmed, since it stops the seller's goods from being bought. Going
  // online again takes effect without a question.
  await app.role('switch', '卖家在线状态').click();
  await app.button('确定').click();
  await expect(app.text('您的商品无法被购买')).toBeVisible();
  await app.role('switch', '卖家在线状态').click();
  await expect(app.text('您的商品出售中')).toBeVisible();

  await app.button(/^待支付 \d+$/).click();
  await app.expectRoute('GoodsBuyListController', { initialIndex: 1 });
  await app.back();
  await app.button('我要卖').click();
  await app.expectRoute('Sell');
  await app.back();

  await app.button('退出登录').click();
  await app.button('确定').click();
  // After the sign-out the tab stays open, but its figures fall back to zero instead of keeping
  // those of the last account.
  for (const name of ['请登录', '我的钻石 0', '我的余额 0', '锁定资金 0', '我的积分 0', '待支付']) {
    await expect(app.button(name)).toBeVisible();
  }
  await app.tab('首页').click();
  await expect(app.text('猜你喜欢')).toBeHidden();

  await app.tab('我的').click();
  await app.button('电脑版').click();
  await expect(app.text('Velmora 电脑版')).toBeVisible();
  expect(await app.page.evaluate('document.cookie')).toContain('check_pc_or_m=pc');
});

test('the last receiving role is deleted', async ({ app }) => {
  await app.open({ account: 'merchant' });
  await app.tab('我的').click();
  await app.button('收货角色').click();
  await app.button('删除慕容听雪').click();
  await expect(app.text('收货角色已删除！')).toBeVisible();
  await expect(app.text('什么都没找到呢～')).toBeVisible();
});

test('each notification opens its screen, and an open chat is not opened again', async ({ app }) => {
  await app.open();
  // Without a session this notification ends at the login. The same kind is tapped again further
  // down, where it reaches the chat.
  await tapNotification(app, 'consultation');
  await app.expectRoute('Login');
  await app.signIn('buyer');
  await app.navigate('Home');

  // Each entry holds the kind of notification, the route it opens and the parameters that route
  // must have.
  const chats = [
    [
      'order-chat',
      'OrderServiceChatDetail',
      { orderId: ORDERS.paid, roleType: 1, serviceGroupID: expect.any(String) },
    ],
    [
      'after-sale-chat',
      'AfterOrderChatDetail',
      { afterID: CASES.open, goodTitle: expect.any(String), gameIcon: expect.any(String) },
    ],
    ['user-chat', 'P2PChat', { title: '与金麟游戏商行聊天中' }],
    ['inquiry', 'ProductInquiryChat', { shopNo: GOODS.account }],
  ] as const;
  for (const [kind, route, params] of chats) {
    await tapNotification(app, kind);
    await app.expectRoute(route, params);
    // The second tap comes while the chat is already on top, and must not put another copy of it
    // there.
    await tapNotification(app, kind);
  }
  // Four chats and the one route below them make five. A chat opened twice would raise the number.
  expect(await app.routes()).toHaveLength(chats.length + 1);

  await tapNotification(app, 'consultation');
  await app.expectRoute('RobotChat', { goodsNum: GOODS.account });
  await expect(app.button('查看详情')).toBeVisible();
  await tapNotification(app, 'web-page');
  await app.expectRoute('webView', { url: expect.stringContaining('gift_shop') });
});

test('on Android an optional update can wait, a forced one cannot, and a hot fix is installed', async ({
  app,
}) => {
  // The SDK offers this fix from the first start on, but the test looks for it only once the store
  // build is current.
  const hotFix = { appVersion: '4.0.8', description: '修复支付结果显示', isMandatory: true };
  await app.act('store-build', { update: 'optional' });
  await app.open({ os: 'android', sdk: { 'hotUpdate.check': hotFix } });
  await app.button('以后再说').click();
  await app.tab('手游').click();

  await app.act('store-build', { update: 'too-old' });
  await restart(app);
  await app.button('以后再说').click();
  // The button has the same label as for the optional update, but here putting it off leaves the
  // app with nothing on the screen.
  await expect(app.page.locator('#root')).toHaveText('');

  await app.act('store-build', { update: 'current' });
  await restart(app);
  await expect(app.text(hotFix.description)).toBeVisible();
  await app.button('立即更新').click();
  expect(await app.sdk.calls('hotUpdate.sync')).toHaveLength(1);
});

test('a denied notification permission is explained eight days later', async ({ app }) => {
  const asked = () => app.sdk.calls('notifications.requestPermission');
  await app.open({
    os: 'android',
    sdk: { 'notifications.checkPermission': 'denied', 'notifications.requestPermission': 'denied' },
  });
  // The wait makes sure that the date of the first start is stored. Without it, the eight days
  // would have nothing to be counted from.
  await app.page.waitForFunction((key) => localStorage.getItem(key), APPLY_NOTICE_DATE);
  await app.expectRoute('Tabbar');

  // The clock is moved before the reload, so the restarted app reads the later time from its first
  // line on.
  await app.page.clock.install({ time: Date.now() + 8 * DAY_MS });
  await restart(app);
  await expect(app.text('请求通知权限，用于给您发送购买,出售等通知')).toBeVisible();
  // Counted on both sides of the confirmation: no request while the explanation is shown, and one
  // after it.
  expect(await asked()).toEqual([]);
  await app.button('确定').click();
  await app.expectRoute('Tabbar');
  expect(await asked()).toHaveLength(1);
});

test('a phone is bound by way of the e-mail address, if there is one', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'unbound' });
  await app.tab('我的').click();
  await app.button('立即绑定').click();
  // This account has no e-mail address to prove itself with, so it is stopped here. The next one
  // has an address and gets on to the verification.
  await expect(app.text('您还未绑定邮箱')).toBeVisible();

  await app.tab('首页').click();
  await app.signIn('email-only');
  await app.button('立即绑定').click();
  await app.expectRoute('IdentityVerifyWithEmail', {
    title: '手机绑定',
    verifyWay: 'ByEmail',
    remark: 'sh****@mail.velmora.test',
  });
  await bindFirstPhone(app, '13912345678');
  await app.button('返回').click();
  await expect(app.tab('我的')).toBeVisible();
  await expect(app.button('立即绑定')).toBeHidden();
});
