import { act, fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { sellerApi } from '#/core/api/goods/seller';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { realNameApi } from '#/core/api/newuser/realName';
import { OrderDealType } from '#/core/api/order/codes';
import { giftHtml } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { goBack, navigateTo, pushScreen } from '#/core/navigation/navigate';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { run } from '#/testing/hub';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, fill, touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

beforeEach(() => void jest.useFakeTimers());

const LIST = { account: 'seller', route: 'GoodsPublishListController', params: {} } as const;

const row = (number: string) => within(screen.getByTestId(`goods-${number}`));
const rows = () => screen.queryAllByTestId(/^goods-/);

async function pressOn(number: string, name: string) {
  await userEvent.press(row(number).getByRole('button', { name }));
  await settle();
}

async function search(keyword: string) {
  await passTime(1500);
  fill('搜索内容', keyword);
  await touch('搜索');
}

async function flingToEnd() {
  const [anyRow] = rows();
  if (!anyRow) return;
  fireEvent(anyRow, 'momentumScrollBegin');
  fireEvent(anyRow, 'endReached');
  await settle();
}

const listings = () => sandbox.calls(publishedGoodsApi.list).map(({ query }) => query);
const asked = () => listings().map(({ TabStatus, DealType }) => `${TabStatus} ${DealType}`);

describe('changing price and stock', () => {
  test("a row keeps what is typed over a further page, and takes no other row's lowest price", async () => {
    await renderApp(LIST);
    const release = sandbox.hold(shopDetailApi.minPrice);
    await pressOn(GOODS.account, '改价');
    sandbox.override(shopDetailApi.minPrice, { data: 0 });
    await pressOn(GOODS.officialPicturesOnly, '改价');
    fill('商品价格', '0.5');
    fill('商品库存', '500');
    release();
    await flingToEnd();
    await touch('保存');

    expect(sandbox.calls(publishedGoodsApi.changePrice)).toMatchObject([
      { body: { GoodsNumber: GOODS.officialPicturesOnly, UnitPrice: 1, Inventory: 99 } },
    ]);
  });

  test('a search asks for the live stock, which leaves alone what has been typed', async () => {
    await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
    for (const [typed, shown] of [
      [undefined, '3'],
      ['2', '2'],
    ]) {
      await search(GOODS.equipment);
      const release = sandbox.hold(publishedGoodsApi.inventory);
      await pressOn(GOODS.equipment, '改价');
      expect(screen.getByLabelText('商品库存')).toHaveProp('value', '5');
      if (typed) fill('商品库存', typed);
      release();
      await settle();
      expect(screen.getByLabelText('商品库存')).toHaveProp('value', shown);
    }
  });

  const stockOf = (number: string) => sandbox.world.goods.get(number)?.stock;

  test.each([
    ['reports', 1],
    ['does not report', 2],
  ])(
    'after a sale that the connection %s, %p presses save the typed price for what is left',
    async (_, presses) => {
      const number = GOODS.sellerEquipment;
      await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
      await search(number);
      await pressOn(number, '改价');
      fill('商品价格', '95');
      if (presses > 1) await run(() => sandbox.act('silence-connection', { account: 'seller', hub: 'im' }));
      await run(() => sandbox.act('buy-goods', { number, account: 'buyer' }));
      await passTime(500);
      for (let press = 0; press < presses; press++) await touch('保存');
      const left = { UnitPrice: 95, Inventory: stockOf(number) };
      expect(left.Inventory).toBe(4);
      expect(sandbox.calls(publishedGoodsApi.changePrice).at(-1)).toMatchObject({ code: 0, body: left });
    },
  );

  test.each([
    ['delivered automatically', { autoSend: true, stock: 500 }],
    ['sold out', { stock: 0 }],
  ])('goods that are %s keep their stock with a new price', async (_, details) => {
    const number = GOODS.sellerEquipment;
    Object.assign(granted(sandbox.world.goods.get(number)), details);
    await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
    await search(number);
    await pressOn(number, '改价');
    fill('商品价格', '20');
    await touch('保存');
    expect(sandbox.calls(publishedGoodsApi.changePrice)).toMatchObject([
      { code: 0, body: { UnitPrice: 20, Inventory: details.stock } },
    ]);
  });

  test('a price can be saved even if the stock is refused', async () => {
    sandbox.override(publishedGoodsApi.inventory, { code: 1, message: '服务繁忙' });
    await renderApp(LIST);
    await pressOn(GOODS.account, '改价');
    fill('商品价格', '95');
    await touch('保存');
    const listed = { UnitPrice: 95, Inventory: stockOf(GOODS.account) };
    expect(sandbox.calls(publishedGoodsApi.changePrice)).toMatchObject([{ code: 0, body: listed }]);
  });

  test('a price that the seller leaves alone follows the row', async () => {
    await renderApp(LIST);
    await pressOn(GOODS.assigned, '改价');
    fill('商品库存', '2');
    Object.assign(granted(sandbox.world.goods.get(GOODS.assigned)), { price: 321 });
    await run(() => sandbox.act('buy-goods', { number: GOODS.sellerEquipment, account: 'buyer' }));
    await passTime(500);
    await touch('保存');
    expect(sandbox.calls(publishedGoodsApi.changePrice)).toMatchObject([
      { body: { UnitPrice: 321, Inventory: 2 } },
    ]);
  });

  test('fields never open on a page that has been left', async () => {
    await renderApp(LIST);
    const release = sandbox.hold(sellerApi.canPublish);
    await pressOn(GOODS.assigned, '改价');
    await touch('未上架', 'tab');
    release();
    await settle();
    expect(screen.queryByLabelText('商品价格', { includeHiddenElements: true })).toBeNull();
  });

  test('a refused change leaves the row as it was typed', async () => {
    await renderApp(LIST);
    await pressOn(GOODS.account, '改价');
    fill('商品价格', '');
    await touch('保存');
    expect(screen.getByText('商品价格不能为空')).toBeOnTheScreen();

    fill('商品价格', '900');
    sandbox.override(publishedGoodsApi.changePrice, { code: 1, message: '商品信息已发生变化', times: 1 });
    await touch('保存');
    await passTime(200);
    expect(screen.getByText('商品信息已发生变化')).toBeOnTheScreen();
    expect(screen.getByLabelText('商品价格')).toHaveProp('value', '900');
  });

  test('what is typed outlasts an action on other goods, also the saving of their price', async () => {
    await renderApp(LIST);
    await pressOn(GOODS.account, '改价');
    fill('商品价格', '900');
    await pressOn(GOODS.assigned, '下架');
    await touch('确定');
    await passTime(1500);
    const release = sandbox.hold(publishedGoodsApi.changePrice);
    await touch('保存');
    await pressOn(GOODS.officialPicturesOnly, '改价');
    fill('商品价格', '70');
    release();
    await passTime(1500);
    expectTexts('¥ 900.00');
    expect(screen.getByLabelText('商品价格')).toHaveProp('value', '70');
  });

  test('a saved price is confirmed even if the answer was lost', async () => {
    await renderApp(LIST);
    await pressOn(GOODS.account, '改价');
    fill('商品价格', '900');
    sandbox.override(publishedGoodsApi.changePrice, { loseAnswer: true, times: 1 });
    await touch('保存');
    expectTexts('已保存修改！', '¥ 900.00');
  });

  test('a lost price is not reported as saved when another filter has hidden its row', async () => {
    await renderApp(LIST);
    await pressOn(GOODS.account, '改价');
    fill('商品价格', '900');
    sandbox.override(publishedGoodsApi.changePrice, { drop: true, times: 1 });
    const release = sandbox.hold(publishedGoodsApi.list);
    await touch('保存');
    await touch('我发布的商品');
    await touch('客服代发', 'radio');
    release();
    await settle();
    expect(screen.queryByTestId(`goods-${GOODS.account}`)).toBeNull();
    expect(screen.queryByText('已保存修改！')).toBeNull();
  });

  test.each([
    ['was lost stays typed, for the next press to save', { drop: true }, 2],
    ['has been saved is not sent again', { loseAnswer: true }, 1],
  ])('a change without an answer that %s, on a slow connection', async (_, failure, changes) => {
    await renderApp(LIST);
    await pressOn(GOODS.account, '改价');
    fill('商品价格', '900');
    sandbox.override(publishedGoodsApi.changePrice, { ...failure, times: 1 });
    sandbox.override(publishedGoodsApi.list, { drop: true, times: 2 });
    await touch('保存');
    await touch('保存');
    await passTime(500);
    expectTexts('请检查您的网络是否已经连接');
    await touch('保存');
    await passTime(1500);
    expect(sandbox.calls(publishedGoodsApi.changePrice)).toHaveLength(changes);
    expect(screen.getByText('¥ 900.00')).toBeOnTheScreen();
    expect(screen.queryByLabelText('商品价格')).toBeNull();
  });
});

test('goods that were edited elsewhere cannot leave the shelf, and then show as they are now', async () => {
  await renderApp(LIST);
  const { goods } = sandbox.world;
  const { number } = goods.edit(granted(goods.get(GOODS.assigned)), { price: 250 });
  await pressOn(GOODS.assigned, '下架');
  await touch('确定');
  expect(screen.queryByTestId(`goods-${GOODS.assigned}`)).toBeNull();
  expect(row(number).getByRole('button', { name: '下架' })).toBeOnTheScreen();
});

describe('putting goods on top', () => {
  const tops = () => sandbox.calls(publishedGoodsApi.setTop).length;

  test('however the answer comes, a card is spent once', async () => {
    const { topCards, users } = sandbox.world;
    topCards.buy(users.named('seller'));
    topCards.buy(users.named('seller'));
    await renderApp(LIST);
    sandbox.override(publishedGoodsApi.setTop, { loseAnswer: true, times: 1 });
    await pressOn(GOODS.assigned, '置顶');
    expect(row(GOODS.assigned).queryByText('置顶')).toBeNull();

    await pressOn(GOODS.reissued, '置顶');
    if (Platform.OS === 'ios') await pressOn(GOODS.reissued, '置顶');
    await passTime(1000);
    expect(row(GOODS.reissued).getByText(/置顶剩余/)).toBeOnTheScreen();
    expect([tops(), topCards.countOf(users.named('seller'))]).toEqual([2, 0]);
  });

  test('no second card is spent if the list failed to show the first', async () => {
    sandbox.world.topCards.buy(sandbox.world.users.named('seller'));
    await renderApp(LIST);
    sandbox.override(publishedGoodsApi.list, { code: 1, message: '系统繁忙', times: 1 });
    await pressOn(GOODS.assigned, '置顶');
    await passTime(1000);
    await pressOn(GOODS.assigned, '置顶');
    expect(row(GOODS.assigned).getByText(/置顶剩余/)).toBeOnTheScreen();
    expect(tops()).toBe(1);
  });

  test('without a card it leads to the points mall, and back to that page alone', async () => {
    const app = await renderApp({ ...LIST, route: 'webView', params: { url: giftHtml } });
    await app.navigate('GoodsPublishListController', {});
    await pressOn(GOODS.assigned, '置顶');
    await touch('立即兑换');
    expect(app.routeNames()).toEqual(['Tabbar', 'webView']);

    act(() => pushScreen('webView', { url: 'https://m.velmora.test/#/popular_act' }));
    act(goBack);
    act(goBack);
    act(() => pushScreen('webView', { url: 'https://m.velmora.test/#/popular_act' }));
    await app.navigate('GoodsPublishListController', {});
    await pressOn(GOODS.assigned, '置顶');
    await touch('立即兑换');
    await app.expectRoute('webView', { url: giftHtml, title: '积分商城' });
  });

  test('goods that cannot be there say why, as the service does when it refuses for another reason', async () => {
    await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
    await search(GOODS.noPictures);
    await pressOn(GOODS.noPictures, '置顶');
    await touch('确定');
    expect(screen.queryByText('商品没有截图，暂不能置顶')).toBeNull();

    sandbox.override(publishedGoodsApi.setTop, { code: 1, message: '系统繁忙' });
    await pressOn(GOODS.noPictures, '置顶');
    await passTime(200);
    expectTexts('系统繁忙');
  });

  test('goods that have left the shelf meanwhile take no card', async () => {
    const { topCards, users } = sandbox.world;
    topCards.buy(users.named('seller'));
    await renderApp(LIST);
    sandbox.act('withdraw-goods', { number: GOODS.assigned });
    await pressOn(GOODS.assigned, '置顶');
    expect(screen.getByText('商品不在架上，暂不能置顶')).toBeOnTheScreen();
    expect(topCards.countOf(users.named('seller'))).toBe(1);
  });
});

test('goods that leave the shelf in the search have left it in the list beneath', async () => {
  const app = await renderApp(LIST);
  await app.navigate('GoodsPublishSearchList');
  await search(GOODS.account);
  const searches = listings().length;
  await pressOn(GOODS.account, '下架');
  await touch('确定');
  await passTime(1500);
  expect(
    listings()
      .slice(searches)
      .map(({ Keyword }) => Keyword),
  ).toEqual(expect.arrayContaining([GOODS.account, '']));
  expect(listings()).toHaveLength(searches + 2);
  act(goBack);
  await settle();
  expect(row(GOODS.account).getByRole('button', { name: '上架' })).toBeOnTheScreen();
});

test('goods go back on the shelf though others are on their way there, and each only once', async () => {
  const shelved = [GOODS.account, GOODS.assigned];
  for (const number of shelved) sandbox.act('withdraw-goods', { number });
  await renderApp(LIST);
  const release = sandbox.hold(publishedGoodsApi.putOnShelf);
  for (const number of [GOODS.account, ...shelved]) await pressOn(number, '上架');
  release();
  await passTime(3000);
  expect(sandbox.calls(publishedGoodsApi.putOnShelf)).toHaveLength(2);
  for (const number of shelved) expect(row(number).getByRole('button', { name: '下架' })).toBeOnTheScreen();
});

test('goods leave the shelf once that is confirmed, whatever is under way and though the answer is lost', async () => {
  await renderApp(LIST);
  sandbox.hold(publishedGoodsApi.setTop);
  await pressOn(GOODS.assigned, '置顶');
  sandbox.override(publishedGoodsApi.takeOffShelf, { loseAnswer: true });
  await pressOn(GOODS.account, '下架');
  await touch('确定');
  expect(row(GOODS.account).getByText('商品下架')).toBeOnTheScreen();
});

test('goods that their seller delivers are called so, whatever the code under which they were published', async () => {
  const { list } = publishedGoodsApi;
  sandbox.override(list, { data: { PageResult: [{ GoodsNumber: 'DB1', DealType: OrderDealType.Mall }] } });
  await renderApp(LIST);
  expect(row('DB1').getByText('卖家发货')).toBeOnTheScreen();
});

describe('what a row opens', () => {
  test('its own goods, also when the detail of others is open', async () => {
    const app = await renderApp({
      account: 'seller',
      route: 'GoodsDetail',
      params: { ShopNumber: GOODS.account },
    });
    await app.navigate('GoodsPublishListController', {});
    fireEvent.press(screen.getByTestId(`goods-${GOODS.assigned}`));
    await settle();
    await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.assigned });
    act(goBack);
    fireEvent.press(screen.getByTestId(`goods-${GOODS.account}`));
    await settle();
    expect(app.routeNames()).toEqual(['Tabbar', 'GoodsDetail']);
  });

  test('nothing for coins, which have no page', async () => {
    await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
    await search(GOODS.sellerCoins);
    await userEvent.press(screen.getByTestId(`goods-${GOODS.sellerCoins}`));
    await settle();
    expect(sandbox.calls(shopDetailApi.get)).toHaveLength(0);
  });

  test.each([
    ['GoodsPublishSearchList', 0],
    ['GoodsPublishListNew', 0],
    ['GoodsPublishListController', 2],
  ] as const)('the form that is open for them, or in %s a new one', async (route, screensAdded) => {
    const shopNo = GOODS.rejectedEquipment;
    const form = { dealType: OrderDealType.ServiceDelivery, gameId: 'g', lastId: 's', goodsTypeId: 't' };
    const app = await renderApp({
      account: 'seller',
      route: 'PublishGameEquipments',
      params: { ...form, isEdit: true, shopNo: GOODS.equipment },
    });
    act(() => pushScreen('PublishGameEquipments', { ...form, isEdit: true, shopNo }));
    if (route === 'GoodsPublishSearchList') {
      await app.navigate(route);
      await search(shopNo);
    } else await app.navigate(route, { initialIndex: 3 });
    await pressOn(shopNo, '编辑');
    expect(app.routeNames()).toHaveLength(3 + screensAdded);
    await app.expectRoute('PublishGameEquipments', { shopNo });
  });

  test('of two presses the later, once the seller may publish', async () => {
    const app = await renderApp({ ...LIST, params: { initialIndex: 3 } });
    const release = sandbox.hold(sellerApi.canPublish);
    await pressOn(GOODS.withdrawn, '改价');
    await pressOn(GOODS.rejectedEquipment, '编辑');
    await app.expectRoute('PublishGameEquipments', { shopNo: GOODS.rejectedEquipment });
    act(goBack);
    release();
    await settle();
    expect(screen.queryByLabelText('商品价格')).toBeNull();
  });
});

describe('what loads', () => {
  test('a filter reaches another tab only when that is shown, and never a second list', async () => {
    await renderApp({ ...LIST, params: { initialIndex: 2 } });
    act(() => pushScreen('GoodsPublishListController', { fromType: '1' }));
    await passTime(100);
    await touch('我发布的商品');
    await touch('账号', 'radio');
    act(goBack);
    await passTime(100);
    await touch('未上架', 'tab');
    expect(screen.getByText('我发布的商品')).toBeOnTheScreen();
    expect(asked()).toEqual(['2 -1', '-1 -1', '-1 3', '2 -1', '3 -1']);
  });

  test.each([
    ['GoodsPublishListController', 1],
    ['GoodsPublishListNew', 2],
  ] as const)('with an edit during the first load, %s loads %d times in all', async (route, loads) => {
    const release = sandbox.hold(publishedGoodsApi.list);
    await renderApp({ account: 'seller', route, params: {} });
    act(() => appEvents.emit('NeedRefreshPublishList'));
    release();
    await settle();
    expect(listings()).toHaveLength(loads);
  });

  test('a refused search keeps the keyword, with which edited goods are loaded again', async () => {
    await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
    await search(' 赤霄法杖 ');
    await search('  ');
    expect(screen.getByText('搜索内容不能为空')).toBeOnTheScreen();
    expect(rows()).toHaveLength(1);

    act(() => pushScreen('CdkExchange'));
    await settle();
    act(goBack);
    await settle();
    expect(listings().map(({ Keyword }) => Keyword)).toEqual(['赤霄法杖', '赤霄法杖']);
  });

  test('a late answer for another tab leaves the toggles over the rows that show', async () => {
    await renderApp({ ...LIST, account: 'unbound' });
    const release = sandbox.hold(publishedGoodsApi.list);
    await touch('未上架', 'tab');
    await touch('已上架', 'tab');
    release();
    await settle();
    expect(screen.getByRole('checkbox', { name: '查看角色名称' })).toBeOnTheScreen();
  });

  test('a full page leaves the list open', async () => {
    await renderApp({ ...LIST, account: 'unbound' });
    await flingToEnd();
    await flingToEnd();
    expect(listings().map(({ PageIndex }) => PageIndex)).toEqual(['1', '2', '2']);
    expect(screen.queryByText('没有更多了')).toBeNull();
  });
});

test('a list that ends a flow leads back to the tab, also after a form has returned to it', async () => {
  const app = await renderApp({ account: 'seller', route: 'Sell', params: {} });
  await app.navigate('GoodsPublishListController', { fromType: '1' });
  act(() => navigateTo('GoodsPublishListController', {}));
  await settle();
  if (Platform.OS === 'android') await pressBackKey();
  else await touch('返回');
  await app.expectRoute('Mine');
});

describe('goods under review', () => {
  test.each([
    ['seller', 'Sell', { fromType: '1' }],
    ['unverified', 'RealNameChooseWay', {}],
    ['failed', 'RealNameChooseWay', {}],
    ['waiting', 'RealNameCompleted', {}],
  ] as const)('%s publishes more by way of %s', async (account, route, params) => {
    const app = await renderApp({ account, route: 'CheckingView' });
    await touch('继续发布');
    await app.expectRoute(route, params);
    expect(app.routeNames()).toEqual(['Tabbar', route]);
  });

  test('a failed check says why, and is not asked for twice', async () => {
    const app = await renderApp({ account: 'seller', route: 'CheckingView' });
    sandbox.override(realNameApi.certificateStatus, { code: 1, message: '系统繁忙' });
    const before = sandbox.calls(realNameApi.certificateStatus).length;
    await touch('继续发布');
    await touch('继续发布');
    await passTime(200);
    expect(sandbox.calls(realNameApi.certificateStatus)).toHaveLength(before + 1);
    expect(screen.getByText('系统繁忙')).toBeOnTheScreen();
    await touch('我发布的商品');
    await app.expectRoute('GoodsPublishListController', { fromType: '1' });
  });
});

test('goods keep their names over a reload that could not name them, and their edit opens the right form', async () => {
  const app = await renderApp({ account: 'seller', route: 'GoodsPublishSearchList' });
  await search(GOODS.equipment);
  sandbox.override(gameInfoApi.rows, { drop: true, times: 1 });
  act(() => appEvents.emit('orderChanged', {}));
  await passTime(500);
  expect(row(GOODS.equipment).getByText(/^苍穹剑歌/)).toBeOnTheScreen();
  await pressOn(GOODS.equipment, '编辑');
  const [type, childType] = goodsTypesOf(sandbox.world.goods.get(GOODS.equipment)?.goodsTypeId);
  await app.expectRoute('PublishGameEquipments', { goodsTypeId: type?.Id, childGoodsTypeId: childType?.Id });
});

test('a double tap asks once whether the goods are to leave the shelf', async () => {
  await renderApp({ account: 'seller', route: 'GoodsPublishListController', params: {} });
  await settle();
  const takeOff = row(GOODS.account).getByRole('button', { name: '下架' });
  fireEvent.press(takeOff);
  fireEvent.press(takeOff);
  await settle();
  expect(screen.getAllByText('您确定要取消发布商品吗?')).toHaveLength(1);
});
