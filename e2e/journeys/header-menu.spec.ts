/*
 * Checks the more menu in the header of deep screens: its unread counts and where its entries
 * lead. The counts are fixed by an override made before the app opens. Some entries return to a
 * tab of the tab bar, others open a screen of their own.
 */
import { conversationsApi } from '#/core/api/imservice/conversations';
import { expect, test } from '#/e2e/support/fixtures';
import { expectServiceChat } from '#/e2e/support/serviceChat';
import { ChatBusiness } from '#/sandbox/world/chats/record';

test('the more menu counts the unread, and leads from a deep screen to each of its entries', async ({
  app,
}) => {
  // 100 and 20 add up to the 120 in the menu, while the button in the header stops at 99.
  const data = [
    { BusinessId: ChatBusiness.Order, Count: 100 },
    { BusinessId: ChatBusiness.Direct, Count: 20 },
  ];
  await app.override(conversationsApi.unreadSums, { data });
  await app.open({ account: 'seller' });

  async function openMenu() {
    // Stacks up several screens, so that the entries have something to leave behind.
    await app.navigate('Home');
    await app.navigate('SystemMessage');
    await app.navigate('ReceiveRoleManger');
    await expect(app.button('更多')).toHaveText('99');
    await app.button('更多').click();
    await expect(app.role('menuitem', '订单留言')).toContainText('120');
  }

  for (const [entry, tab] of [
    ['我要买', '我要买'],
    ['订单留言', '消息'],
    ['个人中心', '我的'],
    ['首页', '首页'],
  ] as const) {
    await openMenu();
    await app.role('menuitem', entry).click();
    await app.expectRoute('Tabbar');
    await expect(app.tab(tab)).toHaveAttribute('aria-selected', 'true');
  }
  for (const [entry, route] of [
    ['我要卖', 'Sell'],
    ['咨询客服', 'RobotChat'],
  ] as const) {
    await openMenu();
    await app.role('menuitem', entry).click();
    await app.expectRoute(route);
  }
  // Relies on the order above: 咨询客服 comes last, so its chat is still open.
  await expectServiceChat(app);
});

test('logged out, the way to the messages is the login', async ({ app }) => {
  await app.open();
  await app.navigate('CashWithdrawalResult', { datas: [] });
  await app.button('更多').click();
  await app.role('menuitem', '订单留言').click();
  await app.expectRoute('Login');
});
