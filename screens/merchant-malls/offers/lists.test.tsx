/*
 * Drives the merchant's offer lists through the rendered app, with a sandbox answering for the
 * services. The tests hold, drop or override answers to force a certain order of events, then
 * check what the screen shows and which calls were made. They cover the buttons an offer gets,
 * repeated taps, changes made elsewhere or during a load, and the trusteeship switch.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { mallOffersApi, receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { merchantInfoApi, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { appEvents } from '#/core/events/appEvents';
import { DOUBLE_TAP_MS } from '#/core/platform/gestures/doubleTap';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { granted } from '#/sandbox/world/granted';
import { mallItem, receivingItem } from '#/testing/merchantOffers';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

type List = 'ReceivingStoreManagement' | 'MemberShoppingMall' | 'CouponShoppingMall';

/** Opens a list of one offer. The services hold it as it was seeded. */
function open(route: List, change: object = {}) {
  // Both malls share one API, so for them the route decides just which seeded offer is served.
  const [api, item] =
    route === 'ReceivingStoreManagement'
      ? [receivingOffersApi, receivingItem(OFFERS.receiving)]
      : [mallOffersApi, mallItem(route === 'MemberShoppingMall' ? OFFERS.mall : OFFERS.coupons)];
  sandbox.override(api.list, { data: { PageResult: [{ ...item, ...change }] } });
  return renderApp({ account: 'merchant', route });
}

/**
 * Joins the labels in the order they are drawn, so a test fixes both the set of buttons and their
 * order. The header's two buttons are left out. It reads the whole screen and therefore suits a
 * list of one offer.
 */
const buttonsOfRow = () => {
  const names = screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  return names.filter((name) => name !== '添加' && name !== '返回').join(' ');
};

const supported = { IsSupportTrusteeship: true };
const FailRemark = '价格异常';

// Status 2 is off the shelf and brings 编辑 and 上架, while 3 brings neither. A remark leaves just 删除
// in the first two lists, but the coupon list ignores it. In the last case 1/4 would be 0.25, so
// the expected 0.3000 shows that the yuan per unit are not worked out from `SingleUnitPrice`.
test.each<[List, object, string, string[]]>([
  ['ReceivingStoreManagement', {}, '收货设置 下架 删除', ['1元=100.0000万金', '1万金= 0.0100元']],
  ['ReceivingStoreManagement', { Status: 2 }, '收货设置 编辑 上架 删除', []],
  ['ReceivingStoreManagement', { Status: 3 }, '收货设置 删除', []],
  ['ReceivingStoreManagement', { FailRemark }, '删除', [FailRemark]],
  ['MemberShoppingMall', supported, '托管设置 下架 删除', ['电信一区/剑啸九天/游戏币']],
  ['MemberShoppingMall', { IsSupportTrusteeship: false, Status: 2 }, '编辑 上架 删除', []],
  ['MemberShoppingMall', { ...supported, FailRemark }, '删除', [FailRemark]],
  [
    'CouponShoppingMall',
    { ...supported, FailRemark, SingleUnitPrice: 4, UnitPrice: 0.3 },
    '下架 删除',
    ['点券', '1元=4.0000点券', '1点券= 0.3000元'],
  ],
])('%s: an offer with %j has the buttons %s', async (route, change, buttons, texts) => {
  await open(route, change);
  expect(buttonsOfRow()).toBe(buttons);
  expectTexts(...texts);
  // The switch comes and goes with the 托管设置 button: one where that label is expected, otherwise
  // none.
  expect(screen.queryAllByRole('switch')).toHaveLength(buttons.includes('托管设置') ? 1 : 0);
});

test.each<[List, number]>([
  ['MemberShoppingMall', 1],
  ['CouponShoppingMall', 0],
])('during its first load, %s says %d times that there is no more', async (route, times) => {
  // Must be held before the app renders, or the first load could be over before the footer is
  // looked at.
  const release = sandbox.hold(mallOffersApi.list);
  await renderApp({ account: 'merchant', route });
  expect(screen.queryAllByText('没有更多了')).toHaveLength(times);
  release();
  await settle();
  expect(screen.queryByText('没有更多了')).toBeNull();
});

test('an offer leaves the shelf once, however often it is told to, unless the merchant is suspended', async () => {
  jest.useFakeTimers();
  await open('MemberShoppingMall');
  // `times: 1` limits the suspension to the first check, so the later press gets past the same
  // check.
  sandbox.override(merchantInfoApi.get, { data: { OpenStatus: OpenStatus.Suspended }, times: 1 });
  await press('下架');
  expectTexts('您没有商家权限或暂停营业中！');
  expect(sandbox.calls(mallOffersApi.offShelf)).toEqual([]);

  // `carryOut` is throttled per offer, and the refused press counts too. Without this wait the
  // next press could be swallowed.
  await passTime(DOUBLE_TAP_MS);
  await press('下架', 2);
  expectTexts('下架成功');
  expect(sandbox.calls(mallOffersApi.offShelf)).toMatchObject([{ body: { ListShopNumber: [OFFERS.mall] } }]);
  // One load on opening and one after the change: the second tap adds neither a call nor a reload.
  expect(sandbox.calls(mallOffersApi.list)).toHaveLength(2);
});

test('a double tap that is slower than the service does not undo itself', async () => {
  jest.useFakeTimers();
  // The list is not overridden here. The reload after 上架 has to show the offer on the shelf, or
  // there would be no 下架 to press.
  await renderApp({ account: 'merchant', route: 'ReceivingStoreManagement' });
  // Shadows the imported `press`, because labels can repeat between rows and the button has to be
  // looked up in one of them.
  const press = (name: string) =>
    fireEvent.press(
      within(screen.getByTestId(`offer-${OFFERS.receivingOffShelf}`)).getByRole('button', { name }),
    );
  press('上架');
  await settle();
  press('下架');
  await settle();
  // The button has already changed its meaning, but the second tap still falls within
  // `DOUBLE_TAP_MS` of the first, so it must not reach the service.
  expect(sandbox.calls(receivingOffersApi.offShelf)).toEqual([]);
});

test('an offer that was deleted elsewhere goes once the shelf has refused it', async () => {
  const { offers } = sandbox.world;
  await renderApp({ account: 'merchant', route: 'ReceivingStoreManagement' });
  const row = () => screen.queryByTestId(`offer-${OFFERS.receivingOffShelf}`);
  // Found before the offer is removed, so that the press comes from a row the service no longer
  // knows.
  const shelve = within(row() ?? screen.root).getByRole('button', { name: '上架' });
  offers.remove(granted(offers.get(OFFERS.receivingOffShelf)));
  fireEvent.press(shelve);
  await screen.findByText('商品不存在');
  // The row goes because `carryOut` reloads the list after a failure as well.
  await waitFor(() => expect(row()).toBeNull());
});

test('a list loads again when its answer is lost or a form reports, and a screen opens only while the user waits', async () => {
  const app = await open('ReceivingStoreManagement', { Status: 2 });
  sandbox.override(receivingOffersApi.onShelf, { loseAnswer: true, times: 1 });
  await press('上架');
  // The second load follows although the call failed: a lost answer doesn't tell whether the offer
  // has changed.
  expect(sandbox.calls(receivingOffersApi.list)).toHaveLength(2);
  appEvents.emit('ReceivingStoreManagement');
  await settle();
  expect(sandbox.calls(receivingOffersApi.list)).toHaveLength(3);

  // Holds up the merchant check that 编辑 waits for. The user moves on meanwhile, so `isStillThere`
  // is false when the check ends, and no form lands on top of the new screen.
  const release = sandbox.hold(merchantInfoApi.get);
  await press('编辑', 2);
  await app.navigate('CdkExchange');
  release();
  await settle();
  expect(app.routeNames()).toEqual(['Tabbar', 'ReceivingStoreManagement', 'CdkExchange']);
});

test('an offer that a form has just changed is edited as it is now', async () => {
  const app = await open('ReceivingStoreManagement', { Status: 2 });
  // Holds the load that the tab starts, so that its answer comes in after a newer load has begun.
  const releaseOvertaken = sandbox.hold(receivingOffersApi.list);
  await choose('tab', '商品下架');
  const changed = { ...receivingItem(OFFERS.receiving), Status: 2, SingleUnitPrice: 111 };
  sandbox.override(receivingOffersApi.list, { data: { PageResult: [changed] } });
  // A second hold, for the reload that the event starts. The older answer is released first, and
  // 编辑 is pressed while the newer one is still out. The form has to wait for that one to get the
  // price 111.
  const release = sandbox.hold(receivingOffersApi.list);
  appEvents.emit('ReceivingStoreManagement');
  await settle();
  releaseOvertaken();
  await settle();
  await press('编辑');
  release();
  await settle();
  await app.expectRoute('EditReceiveGoods', { item: { SingleUnitPrice: 111 } });
});

test('offline, an offer that may have changed opens no form, and a toast says why', async () => {
  jest.useFakeTimers();
  const app = await open('ReceivingStoreManagement', { Status: 2 });
  // Without `times` the drop stays in force, so the reload that 编辑 asks for fails too and the list
  // remains outdated.
  sandbox.override(receivingOffersApi.list, { drop: true });
  appEvents.emit('ReceivingStoreManagement');
  await passTime(500);
  // A reload set off by an event fails without a toast. The toast comes when the user's own press
  // can't be served.
  expect(screen.queryByText('请检查您的网络是否已经连接')).toBeNull();
  await press('编辑');
  await passTime(500);
  expectTexts('请检查您的网络是否已经连接');
  await app.expectRoute('ReceivingStoreManagement');
});

describe('trusteeship', () => {
  // `getByRole` throws unless there is exactly one switch, so this suits a list of one offer.
  const isOn = () => screen.getByRole('switch').props.accessibilityState?.checked;
  const toggles = () => sandbox.calls(trusteeshipApi.toggle);

  test('needs its settings first', async () => {
    await open('MemberShoppingMall', { IsSetTrusteeshipData: false });
    // Compared with a count because opening the list may ask for the merchant too. The equal
    // number afterwards shows that missing settings are noticed before the merchant is checked.
    const asked = sandbox.calls(merchantInfoApi.get).length;
    await choose('switch', '托管');
    expectTexts('请先进行托管设置');
    expect(sandbox.calls(merchantInfoApi.get)).toHaveLength(asked);
  });

  test('is switched once by two quick flips, also while the list is loading', async () => {
    await open('MemberShoppingMall', { IsSetTrusteeshipData: true });
    sandbox.override(trusteeshipApi.toggle, { data: null });
    const release = sandbox.hold(mallOffersApi.list);
    await choose('tab', '正在出售');
    await choose('switch', '托管', 2);
    expect(isOn()).toBe(true);
    expect(toggles()).toMatchObject([{ body: { shopNumber: OFFERS.mall } }]);
    // Counted while the tab's load is still held. `getList` loads again if an edit happened
    // meanwhile, since the held answer may show the switch as off. That makes one more load.
    const loads = sandbox.calls(mallOffersApi.list).length;
    release();
    await settle();
    expect(sandbox.calls(mallOffersApi.list)).toHaveLength(loads + 1);
  });

  test('is not switched back when another device has switched it', async () => {
    const settings = { IsSetTrusteeshipData: true };
    await open('MemberShoppingMall', settings);
    // The service now says on while the screen still shows off. The flip has to look up the
    // current state first, as a toggle would turn it off again.
    const item = { ...mallItem(OFFERS.mall), ...settings, IsTrusteeship: true };
    sandbox.override(mallOffersApi.list, { data: { PageResult: [item] } });
    await choose('switch', '托管');
    expect(isOn()).toBe(true);
    expect(toggles()).toEqual([]);
  });

  test('is not switched back when the answer and the list were lost', async () => {
    const settings = { IsSetTrusteeshipData: true };
    await open('MemberShoppingMall', settings);
    const item = { ...mallItem(OFFERS.mall), ...settings };
    sandbox.override(trusteeshipApi.toggle, { drop: true, times: 1 });
    // The first list answer serves the look before the toggle, and the dropped one the load after
    // it. The outcome stays unknown, so the switch still shows off.
    sandbox.override(mallOffersApi.list, { data: { PageResult: [item] }, times: 1 });
    sandbox.override(mallOffersApi.list, { drop: true, times: 1 });
    await choose('switch', '托管');
    expect(isOn()).toBe(false);

    // The service now reports on, as if the lost toggle had worked. The next flip finds this out
    // and sends nothing, which leaves the count at one.
    sandbox.override(mallOffersApi.list, { data: { PageResult: [{ ...item, IsTrusteeship: true }] } });
    await choose('switch', '托管');
    expect(isOn()).toBe(true);
    expect(toggles()).toHaveLength(1);
  });

  test('is switched once, though its list was left and opened again before the answer', async () => {
    const app = await open('MemberShoppingMall', { IsSetTrusteeshipData: true });
    sandbox.override(trusteeshipApi.toggle, { data: null });
    const release = sandbox.hold(trusteeshipApi.toggle);
    await choose('switch', '托管');
    await press('返回');
    await app.navigate('MemberShoppingMall');
    // Ignored although this is a new list: `underWay` lives outside the hook, so the offer is
    // still blocked by the action that the closed list began.
    await choose('switch', '托管');
    const loads = sandbox.calls(mallOffersApi.list).length;
    release();
    await settle();
    expect(toggles()).toHaveLength(1);
    // The closed list can't reload itself. It emits its event instead, and the open list answers
    // with one load.
    expect(sandbox.calls(mallOffersApi.list)).toHaveLength(loads + 1);
  });

  test('can be switched on as soon as its settings have been saved', async () => {
    await open('MemberShoppingMall', { IsSetTrusteeshipData: false });
    const item = { ...mallItem(OFFERS.mall), IsSetTrusteeshipData: true };
    sandbox.override(mallOffersApi.list, { data: { PageResult: [item] } });
    sandbox.override(trusteeshipApi.toggle, { data: null });
    // Held so that the flip comes after the event but before the new row. The row on screen still
    // lacks its settings, so the flip has to wait for the reload instead of asking for them again.
    const release = sandbox.hold(mallOffersApi.list);
    appEvents.emit('MemberShoppingMall');
    await choose('switch', '托管');
    release();
    await settle();
    expect(isOn()).toBe(true);
  });
});
