import { gamesApi } from '#/core/api/game/games';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { agree, press } from '#/e2e/support/ordering';
import { scrollToEnd } from '#/e2e/support/scrolling';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed, toGameListRow } from '#/sandbox/world/catalogue/lookups';

const { flagship, mobileFlagship } = GAMES;

test.beforeEach(({ app }) => app.page.clock.install());

async function choose(app: App, ...names: string[]) {
  for (const name of names) await press(app, name, 'radio');
}

async function openFastShipping(app: App, region: string, server: string) {
  await app.navigate('Home');
  await app.navigate('PublishGameRoute', { gameInfo: toGameListRow(flagship) });
  await choose(app, '游戏币', region, server, '极速出货');
  await app.expectRoute('FastShipping', { lastId: nodeNamed(flagship, server).Id });
}

test('a seller ships coins to one of many merchants, who then has the order too', async ({ app }) => {
  await app.open({ account: 'seller' });
  await openFastShipping(app, '网通一区', '北国风光');
  const quantity = app.field('出货数量').first();
  await quantity.fill('50');
  await quantity.blur();
  await expect(quantity).toHaveValue('100');
  await quantity.fill('9000');
  await app.button('出货').first().dblclick();
  await app.expectRoute('ShippingOrderSureNewModal', { goodsNum: '5000', title: '我要卖' });
  expect(await app.routeNames()).toEqual([
    'Tabbar',
    'PublishGameRoute',
    'FastShipping',
    'ShippingOrderSureNewModal',
  ]);

  await app.field('出货角色名称').fill('慕容听雪');
  await press(app, '邮寄交易', 'radio');
  await press(app, '主城仓库', 'radio');
  await app.field('角色所在地图').fill('主城');
  await agree(app);
  await press(app, '确认出货 ¥50.00');
  await app.expectRoute('BuyerOrderDetial');
  const [order] = await app.calls(offerOrdersApi.ship);
  expect(order?.body).toMatchObject({ Count: 5000 });
  const shown = (await app.routes()).at(-1)?.params as { orderId: string } | undefined;

  await app.signIn('trader');
  await app.navigate('GoodsBuyListController');
  await expect(app.inFront(app.page.getByTestId(`order-${shown?.orderId}`))).toBeVisible();
});

test('a quantity outlasts its row while that is out of sight, and the list gets no focus frame', async ({
  app,
}) => {
  await app.open({ account: 'seller' });
  await openFastShipping(app, '网通一区', '北国风光');
  const quantity = app.field('出货数量').first();
  await quantity.fill('700');
  await scrollToEnd(app);
  await expect(app.page.locator(':focus')).toHaveCSS('outline-style', 'none');
  await app.page.mouse.wheel(0, -9000);
  await expect(quantity).toHaveValue('700');
});

test('an offer that has changed, or whose game is closed, leads to no confirmation', async ({ app }) => {
  await app.open({ account: 'seller' });
  await openFastShipping(app, '网通一区', '北国风光');
  const ship = app.button('出货');
  for (const [row, reason] of ['收货数量已满或已下架', '商品已被卖家编辑', '商品已下架'].entries()) {
    await ship.nth(row + 1).click();
    await expect(app.text(reason)).toBeVisible();
  }
  await app.override(gamesApi.model, { data: { Id: flagship.Id, Name: flagship.Name, IsClose: true } });
  // A click on the field only focuses it. One on the rest of the row ships.
  await app.field('出货数量').first().click();
  await app.text('1元 = 100.0000万金').click();
  await expect(app.text('游戏官方正在维护中')).toBeVisible();
  await app.expectRoute('FastShipping');
  await scrollToEnd(app);

  await openFastShipping(app, '电信二区', '落霞孤鹜');
  await expect(app.text('当前无商家在线，请稍后再来哦~')).toBeVisible();
});

test('a user finds a merchant for an account, and offers it in their chat', async ({ app }) => {
  await app.open();
  await app.openURL('https://m.velmora.test/#/account_recycle_index');
  await app.expectRoute('Login');
  await app.signIn('buyer');
  await app.navigate('Home');
  await app.button('账号回收').click();
  await app.button(flagship.Name).click();
  await app.button(/^青云收号/).click();
  await expect(app.text('该商家现在不营业，可联系其他商家')).toBeVisible();
  await expect(app.button(/^青云收号/)).toBeHidden();
  await app.button(/^百宝阁/).dblclick();
  await app.expectRoute('P2PChat', { title: '与百宝阁聊天中' });
  await expect(app.text(/马上为您估价/)).toBeVisible();
  const chat = (await app.routes()).at(-1)?.params as { groupId: string } | undefined;

  await app.button('发布商品').click();
  await app.field('游戏名称').fill('XINGYUAN');
  await choose(app, mobileFlagship.Name, '安卓', '官方版');
  await press(app, '操作系统：安卓', 'tab');
  await choose(app, '苹果', '官方版', '银月高塔');
  const server = mobileFlagship.nodes.find(({ Name }) => Name === '银月高塔');
  const type = goodsTypeNamed(mobileFlagship, '高战号');
  const query = `shopTypeId=${type.Id}&gameOtherId=${server?.Id}&DealType=2&recycle=true&groupid=${chat?.groupId}`;
  await app.expectRoute('webView', { url: expect.stringMatching(`#/publish_equipment_form\\?${query}$`) });
  await expect(app.frame().getByText('星河旅人', { exact: true })).toBeVisible();
  await expect(app.frame().getByText('星渊幻想 / 苹果 / 官方版 / 银月高塔')).toBeVisible();
  await app.back();
  await expect(app.role('tab', '游戏服：银月高塔')).toBeVisible();

  await app.signIn('trader');
  await app.navigate('Message');
  await expect(app.text(/马上为您估价/)).toBeVisible();
});

test('a user who may not publish learns why, and can ask customer service', async ({ app }) => {
  await app.open({ account: 'frozen-seller' });
  await app.navigate('RecycleRouteSelect', {});
  await choose(app, GAMES.oneLevel.Name, '远征服');
  await expect(app.text('发布的商品与描述不符')).toBeVisible();
  await app.role('link', '联系客服').click();
  await app.expectRoute('RobotChat');
});
