import { screen } from '@testing-library/react-native';
import { generalFormApi } from '#/core/api/form/generalForm';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { listenTo } from '#/testing/events';
import { mallItem } from '#/testing/merchantOffers';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const open = (number = OFFERS.mallInTrusteeship) =>
  renderApp({ account: 'merchant', route: 'HostingSetup', params: { item: mallItem(number) } });
const saves = () => sandbox.calls(trusteeshipApi.save);

beforeEach(() => jest.useFakeTimers());

test('what was saved is changed, and the screen closes after a while', async () => {
  const app = await open();
  const changed = listenTo('MemberShoppingMall');
  expect(screen.getByLabelText('游戏密码')).toHaveProp('autoComplete', 'off');
  fill('游戏账号', '揽月 shop');
  await press('保存');
  expectTexts('账号文本未正确填写');
  expect(saves()).toEqual([]);

  fill('游戏账号', 'lanyue_2');
  await press('保存');
  expectTexts('托管设置成功，即将返回商城商品页面');
  expect(button('保存')).toBeDisabled();
  expect(saves()).toMatchObject([
    {
      body: {
        ShopNumber: OFFERS.mallInTrusteeship,
        Data: [{ FldValue: 'lanyue_2' }, { FldValue: 'Qf#2025jian' }, { FldValue: '上官揽月' }],
      },
    },
  ]);
  expect(changed).not.toHaveBeenCalled();
  await passTime(3000);
  expect(changed).toHaveBeenCalledTimes(1);
  await app.expectRoute('Home');
});

test('a password that changes after the press is sent only after another press', async () => {
  await open();
  const release = sandbox.hold(merchantInfoApi.get);
  await press('保存');
  fill('游戏密码', 'Qf#');
  release();
  await settle();
  expect(saves()).toEqual([]);
  expect(button('保存')).toBeEnabled();
});

test.each([
  ['once it is saved', false],
  ['while it is being saved', true],
])('leaving %s reloads the lists at once, and closes no other screen later', async (_, isUnderWay) => {
  const app = await open();
  const changed = listenTo('MemberShoppingMall');
  const release = isUnderWay ? sandbox.hold(trusteeshipApi.save) : () => {};
  await press('保存');
  await press('返回');
  release();
  await settle();
  expect(changed).toHaveBeenCalledTimes(1);
  await app.navigate('CdkExchange');
  await passTime(3000);
  await app.expectRoute('CdkExchange');
});

test('nothing can be entered until the saved values have loaded', async () => {
  sandbox.override(trusteeshipApi.info, { code: 1, message: '系统繁忙', times: 1 });
  await open();
  expect(screen.queryByLabelText('游戏账号')).toBeNull();
  expect(button('保存')).toBeDisabled();
  await press('重新加载');
  expect(screen.getByLabelText('游戏账号')).not.toHaveDisplayValue('');
});

test('an offer without saved values can be set up if loading them is refused, but not if it gets no answer', async () => {
  const item = { ...mallItem(OFFERS.mallInTrusteeship), IsSetTrusteeshipData: false };
  sandbox.override(trusteeshipApi.info, { drop: true, times: 1 });
  sandbox.override(trusteeshipApi.info, { code: 1, message: '没有托管信息' });
  await renderApp({ account: 'merchant', route: 'HostingSetup', params: { item } });
  expect(screen.queryByLabelText('游戏账号')).toBeNull();
  await press('重新加载');
  expect(screen.getByLabelText('游戏账号')).toHaveDisplayValue('');
});

test('an offer without a form cannot be set up', async () => {
  sandbox.override(generalFormApi.get, { data: [] });
  await open(OFFERS.mall);
  expect(button('保存')).toBeDisabled();
  expect(screen.queryByLabelText('游戏账号')).toBeNull();
});
