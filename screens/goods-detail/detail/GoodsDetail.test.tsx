import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform, ScrollView, View } from 'react-native';
import { promptsApi } from '#/core/api/cms/prompts';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { gamesApi } from '#/core/api/game/games';
import { collectionApi } from '#/core/api/goods/collection';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { sellerApi } from '#/core/api/goods/seller';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { sessionApi } from '#/core/api/login/session';
import { ordersApi } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import { goBack, openRoutes, pushScreen } from '#/core/navigation/navigate';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { orderElsewhere } from '#/testing/orderConfirm';
import { leaveAndReturn, pressBackKey, setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const onAndroid = Platform.OS === 'android' ? it : () => {};
const open = (ShopNumber: string, account?: string) =>
  renderApp({ account, route: 'GoodsDetail', params: { ShopNumber } });

async function logIn() {
  await sandbox.signIn('buyer');
  await act(async () => appEvents.emit('UserLoginSuccessNoti'));
  await settle();
}

test('buying goods again returns to their order form, if that is still open', async () => {
  const app = await open(GOODS.account, 'buyer');
  await press('立即购买');
  const [, , form] = openRoutes();
  act(() => pushScreen('GoodsDetail', { ShopNumber: GOODS.account }));
  await settle();
  await press('立即购买');
  expect(app.routeNames()).toEqual(['Tabbar', 'GoodsDetail', 'OrdinaryOrderSure']);
  expect(openRoutes().at(-1)?.key).toBe(form?.key);
});

describe('a purchase that waits for a login', () => {
  test('goes on after that login and after no later one', async () => {
    const app = await open(GOODS.renewal);
    expect(sandbox.calls(promptsApi.get)[0]?.query).toMatchObject({ tradeType: '5', infoType: '14' });
    await press('立即购买');
    await logIn();
    await app.expectRoute('NumChargeOrderSure', { shopNumber: GOODS.renewal, isXc: true });

    await logIn();
    expect(sandbox.calls(shopDetailApi.buyable)).toHaveLength(1);
  });

  test('opens one confirmation when the button is pressed again meanwhile', async () => {
    const app = await open(GOODS.account);
    await press('立即购买');
    const release = sandbox.hold(shopDetailApi.buyable);
    await logIn();
    await press('求降价');
    release();
    await app.expectRoute('OrdinaryOrderSure');
    expect(sandbox.calls(shopDetailApi.buyable)).toHaveLength(1);
  });

  test('is forgotten when the user backs out of the login', async () => {
    const app = await open(GOODS.account);
    await press('立即购买');
    await app.expectRoute('Login');
    act(goBack);
    await app.expectRoute('GoodsDetail');
    await logIn();
    expect(sandbox.calls(shopDetailApi.buyable)).toHaveLength(0);
  });

  test('disables the button when the goods have gone meanwhile', async () => {
    await open(GOODS.account);
    await press('立即购买');
    sandbox.act('withdraw-goods', { number: GOODS.account });
    await logIn();
    expect(button('无法购买')).toBeDisabled();
  });

  test('is stopped by a maintenance only until the user looks again', async () => {
    await open(GOODS.account);
    await press('立即购买');
    sandbox.override(gamesApi.model, { data: { IsClose: true, CanTrade: false }, times: 1 });
    await logIn();
    expect(button('无法购买')).toBeDisabled();
    await leaveAndReturn();
    expect(button('立即购买')).toBeEnabled();
  });
});

test('the seller and the chat are retried on the next return, and the favourite is loaded after a login', async () => {
  sandbox.override(preSalesChatApi.info, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(sellerShopApi.info, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(collectionApi.check, { data: { IsExist: true } });
  await open(GOODS.account);
  expect(screen.queryByRole('button', { name: /联系卖家|咨询客服/ })).toBeNull();
  expect(screen.queryByText('成交率：')).toBeNull();
  await leaveAndReturn();
  expect(screen.getByText('成交率：')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /联系卖家|咨询客服/ })).toBeOnTheScreen();

  expect(button('收藏')).toBeOnTheScreen();
  await logIn();
  expect(button('已收藏')).toBeOnTheScreen();
});

test('goods that were sold while their page was covered are not offered on it any more', async () => {
  const app = await open(GOODS.account, 'buyer');
  await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });
  granted(sandbox.world.goods.get(GOODS.account)).stock = 0;
  act(goBack);
  await settle();
  expect(button('无法购买')).toBeDisabled();
  await press('求降价');
  await app.expectRoute('GoodsDetail');
});

test('sold-out goods show while the user’s own order of them is still being looked for', async () => {
  orderElsewhere(GOODS.account);
  const release = sandbox.hold(ordersApi.list);
  await open(GOODS.account, 'buyer');
  expect(screen.getByText(granted(sandbox.world.goods.get(GOODS.account)).title)).toBeOnTheScreen();
  expect(screen.queryByText('商品已售完')).toBeNull();
  expect(button('立即购买')).toBeBusy();
  release();
  await settle();
  expectTexts('您已下单该商品，请尽快支付');
});

test.each([
  ['the list of orders gets no answer', () => sandbox.override(ordersApi.list, { drop: true, times: 1 })],
  [
    'the login check is refused',
    () => sandbox.override(sessionApi.isLoginByRefreshToken, { code: 1, message: '服务繁忙', times: 5 }),
  ],
])('goods do not show as sold out while %s, but lead to the user’s own order soon after', async (_, fail) => {
  jest.useFakeTimers();
  orderElsewhere(GOODS.account);
  fail();
  await open(GOODS.account, 'buyer');
  await passTime(1000);
  expect(screen.queryByText('商品已售完')).toBeNull();
  await passTime(10_000);
  expectTexts('您已下单该商品，请尽快支付');
});

test('goods can be bought once a maintenance has ended', async () => {
  sandbox.override(gamesApi.model, { data: { IsClose: true, CanTrade: false }, times: 1 });
  await open(GOODS.account);
  expect(button('无法购买')).toBeDisabled();
  act(() => pushScreen('CdkExchange'));
  await settle();
  act(goBack);
  await settle();
  expect(button('立即购买')).toBeEnabled();
});

test('a return to the app loads the goods once, for a visitor and for a user', async () => {
  jest.useFakeTimers();
  for (const account of [undefined, 'buyer']) {
    await open(GOODS.account, account);
    await passTime(1000);
    const asked = () => sandbox.calls(shopDetailApi.get).length;
    const before = asked();
    await setAppState('background');
    await setAppState('active');
    await passTime(3000);
    expect([account, asked() - before]).toEqual([account, 1]);
    screen.unmount();
  }
});

test('goods that the user’s own unpaid order holds lead to it, and can be ordered anew', async () => {
  const order = orderElsewhere(GOODS.account);
  const app = await open(GOODS.account, 'buyer');
  expectTexts('您已下单该商品，请尽快支付');
  await press('立即购买');
  await app.expectRoute('OrdinaryOrderSure');
  await act(async () => goBack());
  await settle();
  await press('查看订单');
  await app.expectRoute('BuyerOrderDetial', { orderId: order.id });
});

test('the order that holds the goods shows as soon as it is made, and no longer once it has ended', async () => {
  jest.useFakeTimers();
  await open(GOODS.account, 'buyer');
  const order = orderElsewhere(GOODS.account);
  await press('立即购买');
  expect(screen.getAllByText('商品已售完')).not.toHaveLength(0);
  const receiveNotice = async () => {
    appEvents.emit('orderChanged', { isNotice: true });
    await passTime(500);
  };
  await receiveNotice();
  expectTexts('您已下单该商品，请尽快支付');
  sandbox.world.orders.cancel(order);
  await receiveNotice();
  expect(screen.queryByText('您已下单该商品，请尽快支付')).toBeNull();
  expect(button('立即购买')).toBeEnabled();
});

test('goods that were withdrawn after the user had ordered them are not offered anew', async () => {
  orderElsewhere(GOODS.account);
  sandbox.act('withdraw-goods', { number: GOODS.account });
  await open(GOODS.account, 'buyer');
  expectTexts('商品已下架');
  expect(button('无法购买')).toBeDisabled();
});

test('a top-up that the user’s own unpaid order holds leads to that order alone', async () => {
  granted(sandbox.world.goods.get(GOODS.topUp)).stock = 1;
  orderElsewhere(GOODS.topUp);
  await open(GOODS.topUp, 'buyer');
  expectTexts('您已下单该商品，请尽快支付', '查看订单');
  expect(button('无法购买')).toBeDisabled();
});

test('shows what has stopped an attempt to buy, and leaves the button enabled', async () => {
  const app = await open(GOODS.account, 'buyer');
  sandbox.override(gamesApi.model, { data: { IsClose: true, CanTrade: false }, times: 1 });
  await press('立即购买');
  expect(screen.getByText('游戏官方正在维护中')).toBeOnTheScreen();
  await leaveAndReturn();
  expect(screen.queryByText('游戏官方正在维护中')).toBeNull();

  await press('立即购买');
  await app.expectRoute('OrdinaryOrderSure', { shopNumber: GOODS.account, goodsVersion: 1 });
});

test.each([
  [1280, true],
  ['1280.01', false],
])('with a minimum price of %p, a request for a price cut bids: %p', async (data, isReduction) => {
  sandbox.override(shopDetailApi.minPrice, { data });
  const app = await open(GOODS.account, 'buyer');
  await press('求降价');
  await app.expectRoute('OrdinaryOrderSure', { isReduction });
});

test('opens one confirmation however often the two buttons are pressed', async () => {
  await open(GOODS.account, 'buyer');
  const release = sandbox.hold(shopDetailApi.buyable);
  await press('立即购买');
  await press('求降价');
  release();
  await settle();
  expect(sandbox.calls(shopDetailApi.buyable)).toHaveLength(1);
});

test('opens no confirmation over other goods that the buyer has opened meanwhile', async () => {
  const app = await open(GOODS.account, 'buyer');
  const release = sandbox.hold(shopDetailApi.buyable);
  await press('立即购买');
  act(() => pushScreen('GoodsDetail', { ShopNumber: GOODS.mobileAccount }));
  release();
  await settle();
  await app.expectRoute('GoodsDetail', { ShopNumber: GOODS.mobileAccount });
});

test('collects once for two taps, and a late answer does not undo it', async () => {
  const releaseChat = sandbox.hold(preSalesChatApi.info);
  await open(GOODS.mobileAccount, 'newcomer');
  const release = sandbox.hold(collectionApi.add);
  await press('收藏');
  await press('收藏');
  release();
  await settle();
  releaseChat();
  await settle();
  expect(sandbox.calls(collectionApi.add)).toHaveLength(1);

  await press('已收藏');
  expect(sandbox.calls(collectionApi.remove)).toHaveLength(1);
  expect(button('收藏')).toBeOnTheScreen();
});

test('drops the answers and the timer of goods that are no longer shown', async () => {
  jest.useFakeTimers();
  const release = sandbox.hold(preSalesChatApi.info);
  await open(GOODS.account);
  await act(async () => appEvents.emit('SimilarShops', GOODS.soldOut));
  release();
  await passTime(600);

  expect(screen.getByText(GOODS.soldOut)).toBeOnTheScreen();
  expect(screen.queryByText('联系卖家')).toBeNull();
  expect(sandbox.calls(shopDetailApi.certifiedPictures)).toHaveLength(0);
});

test('shows official screenshots when there are no others', async () => {
  jest.useFakeTimers();
  await open(GOODS.officialPicturesOnly);
  expect(button('官方上传截图 第1张')).toBeOnTheScreen();
  expect(screen.queryByText('卖家上传截图')).toBeNull();
  await passTime(500);
  expect(sandbox.calls(shopDetailApi.certifiedPictures)).toHaveLength(1);
});

test('opens the viewer on a picture’s place among all groups of the report', async () => {
  await open(GOODS.account);
  await press('背包仓库 第2张');
  expect(await screen.findByText(/5\s*\/\s*5/)).toBeOnTheScreen();
});

test('keeps a tapped tab lit while the page glides to it, and then follows the page again', async () => {
  jest.useFakeTimers();
  let tops: number[] = [];
  // Android measures positions in the window without the status bar.
  jest
    .spyOn(View.prototype, 'measure')
    .mockImplementation((report) => report(0, 0, 0, 0, 0, tops.shift() ?? 0));
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((report) =>
      report(0, (tops.shift() ?? 0) - (Platform.OS === 'android' ? 24 : 0), 0, 0),
    );
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  const tab = (name: string) => screen.getByRole('tab', { name });
  async function scrollWithSectionsAt(...measured: number[]) {
    tops = measured;
    const nativeEvent = {
      contentOffset: { y: 900 },
      layoutMeasurement: { height: 700 },
      contentSize: { height: 4000 },
    };
    fireEvent.scroll(screen.getByRole('heading', { name: '商品信息' }), { nativeEvent });
    await settle();
  }

  await open(GOODS.account);
  await scrollWithSectionsAt(-600, 120, 700, 2400);
  expect(tab('商品信息')).toBeSelected();

  tops = [700];
  fireEvent.press(tab('验证报告'));
  await scrollWithSectionsAt(-600, 120, 700, 2400);
  expect(tab('验证报告')).toBeSelected();
  await passTime(1000);
  await scrollWithSectionsAt(-600, 120, 700, 2400);
  expect(tab('商品信息')).toBeSelected();

  await press('回到顶部');
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 0, animated: Platform.OS !== 'ios' });
});

onAndroid(
  'lets the back key close the guarantees, but neither the share sheet nor the page under it',
  async () => {
    jest.useFakeTimers();
    const app = await open(GOODS.account);
    for (const opener of ['查看服务保障', '分享']) {
      await press(opener);
      await pressBackKey();
      await passTime(500);
    }
    expect(screen.queryByText('该商品支持将账号信息过户给买家。')).toBeNull();
    expect(screen.getByText('分享到')).toBeOnTheScreen();
    await app.expectRoute('GoodsDetail');
  },
);

test('draws a description without its script', async () => {
  await open(GOODS.unsafeDescription);
  expect(await screen.findByText('仓库一览：')).toBeOnTheScreen();
  expect(screen.queryByText(/alert/)).toBeNull();
});

test('stays on the goods when the tip names no newer version', async () => {
  const ChangeInfo = { IsChange: true, ShopNumber: 0, Message: '商品正在编辑' } as const;
  sandbox.override(shopDetailApi.get, { data: { ShopNumber: 'ZH1', ChangeInfo } });
  await open(GOODS.account);
  await press('点击查看最新商品');
  expect(sandbox.calls(shopDetailApi.get)).toHaveLength(1);
});

test.each([
  ['these goods is returned to', GOODS.merchantAccount, ['Tabbar', 'RobotChat']],
  ['others stays where it is', 'other', ['Tabbar', 'RobotChat', 'GoodsDetail', 'RobotChat']],
])('an open customer-service chat about %s', async (_what, goodsNum, routes) => {
  const app = await renderApp({ account: 'buyer', route: 'RobotChat', params: { goodsNum } });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.merchantAccount });
  await press('咨询客服');
  await app.expectRoute('RobotChat', { goodsNum: GOODS.merchantAccount });
  expect(app.routeNames()).toEqual(routes);
});

test.each([
  ['a chat with customer service', GOODS.merchantAccount, userMessageApi.firstVisit],
  ['a chat with the seller', GOODS.account, preSalesChatApi.contactSeller],
])('%s does not open over the screen that the user has gone to meanwhile', async (_, goods, lastAnswer) => {
  const app = await open(goods, 'buyer');
  const release = sandbox.hold(lastAnswer);
  await press(/^(咨询客服|联系卖家)$/);
  await app.navigate('CallCenter');
  release();
  await settle();
  expect(sandbox.calls(lastAnswer)).toHaveLength(1);
  expect(app.routeNames()).toEqual(['Tabbar', 'GoodsDetail', 'CallCenter']);
});

describe('the way back of a seller who has just published', () => {
  async function goBackAs(account: string) {
    const app = await renderApp({ account, route: 'Sell' });
    await act(async () => pushScreen('PublishHistoryList'));
    await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
    await back();
    return app;
  }

  async function back() {
    if (Platform.OS === 'android') await pressBackKey();
    else await press('返回');
    await settle();
  }

  test('leads to "Sell"', async () => {
    await (await goBackAs('seller')).expectRoute('Sell');
  });

  test('stops at the notice of a freeze, which offers no link, and the next press goes back', async () => {
    const app = await goBackAs('frozen-seller');
    await app.expectRoute('GoodsDetail');
    expect(screen.getByText('您的账户发布商品功能已被冻结！')).toBeOnTheScreen();
    expect(screen.queryByText('联系客服')).toBeNull();
    await press('确定');
    await back();
    expect(app.routeNames()).toEqual(['Tabbar']);
  });

  test('just goes back if it is unknown whether they may sell', async () => {
    sandbox.override(sellerApi.canPublish, { drop: true });
    expect((await goBackAs('seller')).routeNames()).toEqual(['Tabbar']);
  });

  test('just goes back if another screen lies between "Sell" and the goods', async () => {
    const app = await renderApp({ account: 'seller', route: 'Sell' });
    await act(async () => pushScreen('CdkExchange'));
    await app.navigate('GoodsDetail', { ShopNumber: GOODS.account });
    await back();
    expect(app.routeNames()).toEqual(['Tabbar', 'Sell', 'CdkExchange']);
  });
});

test('leaves rejected goods for a page that swallows the back key', async () => {
  const app = await open(GOODS.rejected);
  await pressBackKey();
  await app.expectRoute('Error');
});
