import CookieManager from '@preeternal/react-native-cookie-manager';
import { act, screen } from '@testing-library/react-native';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { currentComponentData } from '#/core/navigation/currentComponentData';
import { goBack } from '#/core/navigation/navigate';
import { LoginTool } from '#/core/session/LoginTool';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const SITE = 'https://m.velmora.test';

async function follow(...link: Parameters<typeof CommonURLHandler.openURL>) {
  await act(() => CommonURLHandler.openURL(...link));
  await settle();
}

describe('a web address', () => {
  test.each([
    [`${SITE}/#/buy_index?fromType=1&x=2`, 'Buy', { fromType: '1' }],
    [`${SITE}/#/?from=ad`, 'Home', { from: 'ad' }],
    [`${SITE}/#/sell_index`, 'Sell', undefined],
    ['merchant_applylist', 'MerchantApplication', { title: '商家认证管理中心' }],
    [`${SITE}/#/goods_detail?ShopNumber=X1&y=2`, 'GoodsDetail', { ShopNumber: 'X1', title: '' }],
    [`${SITE}/#/goods_list?id=12&shopType=3-0`, 'GoodsListViewNew', { gameId: '12', shopType: '3-0' }],
    ['https://other.cn/goods_list?id=12', 'webView', { title: '活动' }],
    ['https://other.cn/', 'webView', { url: 'https://other.cn/' }],
  ] as const)('%s opens %s', async (url, route, params) => {
    const app = await renderApp({ account: 'seller' });
    await follow(url, '活动');
    await app.expectRoute(route, params);
  });

  test.each(['buy_index?fromType=1', ''])('of the tab "%s" closes no draft below the page', async (page) => {
    const app = await renderApp({ account: 'buyer', route: 'AccountUnblock' });
    fill('账户解封原因', '误封');
    await app.navigate('webView', { url: 'https://other.cn/' });
    await follow(`${SITE}/#/${page}`);
    await app.expectRoute('AccountUnblock');
    await follow(`${SITE}/#/${page}`);
    expect(app.routeNames()).toEqual(['Tabbar']);
  });

  test('of a page that needs a session opens the login without one', async () => {
    const app = await renderApp();
    await follow(`${SITE}/#/points_record`);
    await app.expectRoute('Login');
    expect(app.routes()).toHaveLength(2);
  });

  test('hands the session to the mobile site, whichever site it opens', async () => {
    await renderApp({ account: 'buyer' });
    await follow('https://other.cn/event');
    const cookie = expect.objectContaining({
      name: 'refreshToken',
      value: await LoginTool.getRefreshToken(),
      path: '/',
    });
    expect(jest.mocked(CookieManager.set).mock.calls).toEqual([[SITE, cookie, expect.anything()]]);
  });
});

describe('the return from a face check', () => {
  const names = (app: { routes(): { name: string }[] }) =>
    app
      .routes()
      .map(({ name }) => name)
      .slice(1);
  const passAfter = (emptyAnswers: number, from = 'veltrade') =>
    sandbox.world.faceChecks.pass(sandbox.world.users.named('buyer'), from, emptyAnswers);

  beforeEach(() => void jest.useFakeTimers());

  test('goes on at the first answer with a result', async () => {
    const app = await renderApp({ account: 'buyer' });
    const userChanged = listenTo('UserInfoChanged');
    passAfter(2);
    await follow('veltrade://realNameAuth');
    await passTime(4000);
    expect(screen.getByText('正在查询结果...')).toBeOnTheScreen();

    await passTime(2000);
    await app.expectRoute('RealNameCompleted', { title: '实名认证' });
    expect(screen.queryByText('正在查询结果...')).toBeNull();
    expect(userChanged).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['realNameAuth', 1],
    ['alipayAuthThirdBind', 0],
  ])('to %s opens nothing for a user who has left meanwhile', async (link, announcements) => {
    const app = await renderApp({ account: 'buyer', route: 'CdkExchange' });
    const userChanged = listenTo('UserInfoChanged');
    passAfter(0);
    await follow(`veltrade://${link}`);
    act(goBack);
    await passTime(2000);
    expect(names(app)).toEqual([]);
    expect(userChanged).toHaveBeenCalledTimes(announcements);
  });

  test('gives up at the tick after four empty answers', async () => {
    await renderApp({ account: 'buyer' });
    await follow('veltrade://alipayAuthThirdBind');
    await passTime(10_000);
    expect(screen.getByText('实名认证失败')).toBeOnTheScreen();
    await passTime(4000);
    expect(sandbox.calls(faceCheckApi.stepResult)).toHaveLength(4);
  });

  test('opens one next screen in spite of a second link and a late answer', async () => {
    const app = await renderApp({ account: 'buyer' });
    passAfter(0, 'newpay-7');
    const release = sandbox.hold(faceCheckApi.stepResult);
    await follow('veltrade://alipayAuthThirdBind');
    await follow('veltrade://alipayAuthChangePayPwd', '', { from: 'newpay-7' });
    expect(screen.getAllByText('正在查询结果...')).toHaveLength(1);
    await passTime(4000);
    release();
    await passTime(4000);
    expect(names(app)).toEqual(['InputPwdAndVerify']);
    await app.expectRoute('InputPwdAndVerify', {
      businessType: 'PayPwd',
      token: 'face-newpay-7',
      securityToken: 'newpay-7',
    });
  });

  test('outlasts refusals for a minute at most', async () => {
    await renderApp({ account: 'buyer' });
    sandbox.override(faceCheckApi.realNameResult, { code: 500, message: '系统繁忙' });
    await follow('veltrade://realNameAuth');
    await passTime(58_000);
    expect(screen.queryByText('实名认证失败')).toBeNull();
    await passTime(2000);
    expect(screen.getByText('实名认证失败')).toBeOnTheScreen();
  });

  test('of an appeal survives a lost connection, and replaces the appeal screen', async () => {
    const app = await renderApp({ account: 'buyer', route: 'PhoneAppealNew' });
    sandbox.override(faceCheckApi.appealResult, { drop: true, times: 1 });
    sandbox.override(faceCheckApi.appealResult, { data: { Token: 'face-A9' } });
    await follow('veltrade://alipayAuthModifyMobile?ApplyId=A9');
    await passTime(4000);
    expect(names(app)).toEqual(['ModifyBindMobileIputNum']);
    await app.expectRoute('ModifyBindMobileIputNum', { token: 'face-A9' });
  });

  test('of an appeal ends at once on a refusal', async () => {
    await renderApp({ account: 'buyer' });
    await follow('veltrade://alipayAuthModifyMobile?ApplyId=A9');
    await passTime(4000);
    expect(screen.getByText('人脸验证未通过')).toBeOnTheScreen();
    expect(sandbox.calls(faceCheckApi.appealResult)).toHaveLength(1);
  });
});

describe('the return from a payment', () => {
  const TO_ORDER = 'veltrade://BuyerOrderDetial?orderId=%5b%22A1%22%5d';
  const TO_WALLET = 'veltrade://MyWallet?orderId=%5b%22A1%22%5d';

  /** Any screen can stand for the cashier. */
  async function payAbove(route: 'GoodsPublishListController' | 'AdditionalInsurance' | 'Home', url: string) {
    const params = route === 'AdditionalInsurance' ? { OrderId: 'A1', Price: 99 } : undefined;
    const app = await renderApp({ account: 'buyer', route, params });
    await app.navigate('CdkExchange');
    const heard = {
      paid: listenTo('OrderPaySuccess'),
      goodsList: listenTo('NeedRefreshPublishList'),
    };
    act(() => CommonURLHandler.paySuccessGoPage(currentComponentData().key ?? '', url, '订单'));
    await settle();
    return { ...heard, routes: app.routes().slice(1) };
  }

  test('replaces the cashier by the target', async () => {
    const { routes, paid } = await payAbove('Home', TO_WALLET);
    expect(routes).toEqual([{ name: 'MyWallet', params: { orderId: 'A1', title: '订单' } }]);
    expect(paid).toHaveBeenCalledTimes(1);
  });

  test('prefers an open list of published goods', async () => {
    const { routes, goodsList } = await payAbove('GoodsPublishListController', TO_ORDER);
    expect(routes).toMatchObject([{ name: 'GoodsPublishListController' }]);
    expect(goodsList).toHaveBeenCalledTimes(1);
  });

  test('leads from extra insurance to the order list', async () => {
    const { routes } = await payAbove('AdditionalInsurance', TO_ORDER);
    expect(routes.at(-1)).toEqual({ name: 'GoodsBuyListController', params: { initialIndex: 0 } });
  });

  test.each(['GoodsPublishListController', 'AdditionalInsurance'] as const)(
    'opens the wallet above %s, whose own payment the diamonds are for',
    async (route) => {
      const { routes } = await payAbove(route, TO_WALLET);
      expect(routes).toMatchObject([{ name: route }, { name: 'MyWallet' }]);
    },
  );

  test.each([
    ['https://other.cn/done', 1],
    ['', 0],
  ])('stays for %p', async (url, announcements) => {
    const { routes, paid } = await payAbove('Home', url);
    expect(routes).toMatchObject([{ name: 'CdkExchange' }]);
    expect(paid).toHaveBeenCalledTimes(announcements);
  });
});
