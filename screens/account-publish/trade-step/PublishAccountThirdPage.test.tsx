import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { insuranceApi } from '#/core/api/bx/insurance';
import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { PUBLISHING_FROZEN, publishingApi } from '#/core/api/goods/publishing';
import { thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { OrderDealType } from '#/core/api/order/codes';
import { appEvents } from '#/core/events/appEvents';
import { goBack, popToTop, pushScreen } from '#/core/navigation/navigate';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { EDITED_ACCOUNT, laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { listenTo } from '#/testing/events';
import { run } from '#/testing/hub';
import { seededChats } from '#/testing/inbox';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

const open = (choice: WizardChoice, account = 'seller') =>
  renderApp({ account, route: 'PublishAccountThirdPage', params: laterStepsOf(choice).third });

async function acceptTerms() {
  await choose('checkbox', /^30天服务期/);
  await choose('checkbox', '同意用户服务协议');
}

beforeEach(() => {
  jest.useFakeTimers();
  sandbox.override(preventionTipsApi.question, { data: null });
});

/** Opens the third step on top of the second. */
async function openAfterSecond(choice: WizardChoice) {
  const { second, third } = laterStepsOf(choice);
  const app = await renderApp({ account: 'seller', route: 'PublishAccountSecondPage', params: second });
  await run(() => pushScreen('PublishAccountThirdPage', third));
  return app;
}

test('new goods are added once, and another press only shows them again', async () => {
  const app = await openAfterSecond(NEW_ACCOUNT.plain);
  await acceptTerms();
  await press('确认发布', 2);
  await passTime(1500);
  await app.expectRoute('GoodsDetail');

  await press('返回');
  await passTime(1500);
  await app.expectRoute('PublishAccountThirdPage');
  await press('确认发布');
  await app.expectRoute('GoodsDetail');
  expect(app.routeNames()).toEqual(['Tabbar', 'PublishAccountThirdPage', 'GoodsDetail']);
  expect(sandbox.calls(publishingApi.add)).toMatchObject([
    { body: { InsuranceInfo: { InsuranceConfigId: 'bx-30' } } },
  ]);

  if (Platform.OS === 'ios') return;
  await pressBackKey();
  await pressBackKey();
  expect(app.routeNames()).toEqual(['Tabbar']);
});

test('no step is left to go back to once the deposit has been paid', async () => {
  const app = await openAfterSecond(NEW_ACCOUNT.plain);
  await acceptTerms();
  await choose('switch', '押金赔付');
  await press('支付押金');
  await app.expectRoute('CashDesk');
  expect(app.routeNames()).toContain('PublishAccountSecondPage');
  const { payments } = sandbox.world;
  for (const payOrder of payments.all()) payments.settle(payOrder, 0);
  await run(() => appEvents.emit('PayOrderCharged', 'another'));
  expect(app.routeNames()).toEqual(['Tabbar', 'CashDesk']);
});

test('goods whose deposit a provider may have are not published again without one', async () => {
  await openAfterSecond(NEW_ACCOUNT.plain);
  await acceptTerms();
  await choose('switch', '押金赔付');
  await press('支付押金');
  await passTime(1000);
  await choose('radio', '花呗支付');
  await press('立即支付');
  await run(goBack);
  await passTime(500);
  await choose('switch', '押金赔付');
  await press('确认发布');
  expectTexts('上一笔商品可能正在支付');
  expect(sandbox.calls(publishingApi.add)).toHaveLength(1);
});

test('the seller authorises the screenshots once, and the goods are sent with that id', async () => {
  const { info, params } = laterStepsOf(NEW_ACCOUNT.checkedByService, { IsThirdScreenshot: true }).third;
  const login = { needAuthQQAccount: 'fengting01', needAuthQQPwd: 'Mima1234' };
  await renderApp({
    account: 'seller',
    route: 'PublishAccountThirdPage',
    params: { info: { ...info, ...login }, params },
  });
  await acceptTerms();
  await press('确认发布');
  expectTexts('授权中');
  expect(sandbox.calls(publishingApi.add)).toHaveLength(0);

  sandbox.override(publishingApi.add, { code: 1, message: '系统繁忙', times: 1 });
  await passTime(4000);
  await press('确认发布');
  expect(sandbox.calls(thirdScreenshotApi.authorize)).toHaveLength(1);
  const permitted = { body: { ThirdAuthorizeId: expect.any(String) } };
  expect(sandbox.calls(publishingApi.add)).toMatchObject([permitted, permitted]);
});

test('goods for a chat are shown there, and then to their seller', async () => {
  const { groupId } = seededChats(sandbox.world).direct;
  const ownMark = `${groupId}-1`;
  sandbox.override(publishingApi.add, { data: { GoodsNo: ['ZH1'] } });
  const app = await open(
    {
      ...NEW_ACCOUNT.plain,
      dealType: OrderDealType.SellerDelivery,
      groupId,
      currentUserMark: ownMark,
      otherUserMark: `${groupId}-2`,
    },
    'buyer',
  );
  await acceptTerms();
  await choose('radio', '13点-次日8点');
  await choose('radio', '自定义');
  await press('取消');
  expect(screen.getByRole('radio', { name: '13点-次日8点' })).toBeChecked();
  await press('支付押金');
  expect(sandbox.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        GroupId: groupId,
        TransactionOptionsInfo: { ConvenientTradingTimeInfo: { StartTime: '13', EndTime: '08' } },
      },
    },
  ]);
  expect(sandbox.world.chats.get(groupId)?.messages.at(-1)?.content).toContain('ZH1');
  await passTime(2000);
  await app.expectRoute('GoodsDetail', { ShopNumber: 'ZH1' });
});

test('an edit keeps the goods without insurance, reloads the list that it opens, and leaves no draft', async () => {
  const app = await open(EDITED_ACCOUNT.plain);
  const refresh = listenTo('NeedRefreshPublishList');
  await choose('checkbox', '同意用户服务协议');
  await press('确认发布');
  expect(refresh).toHaveBeenCalledTimes(1);
  await passTime(1500);
  await app.expectRoute('GoodsPublishListController');
  expect(sandbox.calls(publishingApi.edit)).toMatchObject([
    {
      body: {
        ShopNo: EDITED_ACCOUNT.plain.shopNo,
        RowVer: expect.any(String),
        InsuranceInfo: { InsuranceConfigId: '' },
      },
    },
  ]);
  await run(popToTop);
  expect(app.routeNames()).toEqual(['Tabbar']);
});

test('a press that comes before the insurance waits for it, and then asks for a choice', async () => {
  const release = sandbox.hold(insuranceApi.configurations);
  await open(NEW_ACCOUNT.plain);
  await choose('checkbox', '同意用户服务协议');
  await press('确认发布');
  release();
  await passTime(500);
  expectTexts('请选择交易包赔服务');
  expect(sandbox.calls(publishingApi.add)).toEqual([]);
});

test('nothing can be published before the cards have loaded', async () => {
  sandbox.override(withdrawCardsApi.list, { code: 1, message: '系统繁忙', times: 1 });
  const release = sandbox.hold(withdrawCardsApi.list);
  await open(NEW_ACCOUNT.plain);
  expect(sandbox.calls(insuranceApi.configurations)).toHaveLength(0);
  release();
  await passTime(500);
  expect(sandbox.calls(insuranceApi.configurations)).toHaveLength(1);
  expect(screen.queryByText('系统繁忙')).toBeNull();
  expect(button('确认发布')).toBeDisabled();
  await press('重新加载');
  expectTexts('交易安全险', '资金到账');
  expect(button('确认发布')).toBeEnabled();
});

test('a freeze that arrives as plain text is shown', async () => {
  await open(NEW_ACCOUNT.plain);
  await acceptTerms();
  sandbox.override(publishingApi.add, { code: PUBLISHING_FROZEN, message: '您暂时不能发布商品' });
  await press('确认发布');
  expectTexts('您暂时不能发布商品');
});

async function coverForAWhile() {
  await run(() => pushScreen('CdkExchange'));
  await run(goBack);
  await passTime(500);
}

test('a card that was removed elsewhere has to be chosen anew', async () => {
  await open(EDITED_ACCOUNT.plain);
  await choose('radio', '我的银行卡');
  sandbox.override(withdrawCardsApi.list, { data: [] });
  await coverForAWhile();
  expectTexts('您发布时选择的银行卡已被删除，请重新选择');
});

test("Android's back key closes a dialog, also one that was covered, but never the step", async () => {
  const app = await open(NEW_ACCOUNT.plain);
  await press('选择其他有效天数>');
  await coverForAWhile();
  expectTexts('15天');
  await pressBackKey();
  await passTime(500);
  expect(screen.queryByText('15天') === null).toBe(Platform.OS === 'android');
  await pressBackKey();
  await app.expectRoute('PublishAccountThirdPage');
});

test('the terms are kept when the seller goes back a step, but not after publishing', async () => {
  await openAfterSecond(NEW_ACCOUNT.plain);
  const { third } = laterStepsOf(NEW_ACCOUNT.plain);
  await acceptTerms();
  await choose('switch', '指定买家购买');
  fill('设置购买密码', '1234');
  await run(goBack);
  await run(() => pushScreen('PublishAccountThirdPage', third));
  expect(screen.getByLabelText('设置购买密码')).toHaveProp('value', '1234');
  await press('确认发布');
  await passTime(1500);
  expect(sandbox.calls(publishingApi.add)).toMatchObject([
    { body: { InsuranceInfo: { InsuranceConfigId: 'bx-30' }, TransactionOptionsInfo: { BuyPwd: '1234' } } },
  ]);

  await run(() => pushScreen('PublishAccountThirdPage', third));
  expect(screen.getByRole('switch', { name: '指定买家购买' })).not.toBeChecked();
});

test('an assigned buyer needs a password, which is cleared with the switch', async () => {
  await open(NEW_ACCOUNT.plain);
  await acceptTerms();
  await choose('switch', '指定买家购买');
  fill('设置购买密码', '123');
  await press('确认发布');
  expectTexts('请输入购买密码，4-10位字符');
  await choose('switch', '指定买家购买');
  await choose('switch', '指定买家购买');
  expect(screen.getByLabelText('设置购买密码')).toHaveProp('value', '');
});
