import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { merchantRangesApi, RangeStatus } from '#/core/api/merchant/ranges';
import { appEvents } from '#/core/events/appEvents';
import { goBack } from '#/core/navigation/navigate';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { auditStateOf, statusWord } from './audit';

beforeEach(() => jest.useFakeTimers());

const range = (Status: number) => ({ Id: '1', LastId: '1', Status });

test.each([
  [[], undefined],
  [[1, 2], RangeStatus.Approved],
  [[4, 2], undefined],
  [[9], 9],
])('rows in the states %j are in the state %s', (states, state) =>
  expect(auditStateOf(states.map(range))).toBe(state),
);

test('an unknown state waits for its fee', () =>
  expect([1, 2, 3, 9].map(statusWord)).toEqual(['等待审核', '审核成功', '审核失败', '支付押金']));

describe('the approved categories', () => {
  const open = (account: string) =>
    renderApp({ account, route: 'MerchantCategoryList', params: { merchantTypes: MerchantType.Mall } });
  const revoke = async (index: number) => {
    fireEvent.press(screen.getAllByRole('button', { name: '撤销' })[index] as never);
    await settle();
  };
  const revoked = () => sandbox.calls(merchantRangesApi.remove).length;

  test('are named by their own goods type, and one with a fee warns of the loss', async () => {
    await open('merchant');
    expectTexts('电信一区/剑啸九天/灵石', '游戏币');
    await revoke(0);
    expect(screen.getByTestId('in-question')).toHaveTextContent('苍穹剑歌/电信一区/剑啸九天/灵石');
    expect(screen.queryByText(/技术服务费不予退还/)).toBeNull();
    await press('取消');

    await revoke(1);
    expectTexts('撤销后，技术服务费不予退还，再次申请此类目需要重新支付技术服务费！');
    await passTime(1000);
    await press('确定');
    expectTexts('所选经营类目已撤销');
    expect(screen.queryByText('游戏币')).toBeNull();
    expect(sandbox.calls(merchantRangesApi.list)).toHaveLength(Platform.OS === 'android' ? 2 : 1);
    await passTime(1000);
    expect(sandbox.calls(merchantRangesApi.list)).toHaveLength(2);
  });

  test('lose one that was given up, although the answer was lost', async () => {
    await open('merchant');
    sandbox.override(merchantRangesApi.remove, { loseAnswer: true });
    await revoke(1);
    await press('确定');
    expect(screen.queryByText('游戏币')).toBeNull();
  });

  test('are counted again by the centre when one goes only after they have been left', async () => {
    const app = await renderApp({
      account: 'merchant',
      route: 'MerchantManagerCenter',
      params: { merchantType: MerchantType.Mall },
    });
    const count = () => sandbox.calls(merchantRangesApi.count).length;
    await app.navigate('MerchantCategoryList', { merchantTypes: MerchantType.Mall });
    const release = sandbox.hold(merchantRangesApi.remove);
    await revoke(1);
    await press('确定');
    act(goBack);
    await settle();
    const before = count();
    act(release);
    await settle();
    expect(count()).toBe(before + 1);
  });

  test('are never given up altogether', async () => {
    await open('trader');
    await revoke(0);
    await press('确定');
    expectTexts('请至少保留一个经营类目');
    expect(revoked()).toBe(0);
  });
});

describe('the application for more', () => {
  const { oneLevel } = GAMES;
  const choice = () => ({
    LastId: oneLevel.nodes[0]?.Id ?? '',
    GoodsTypeId: goodsTypeNamed(oneLevel, '游戏币').Id,
  });

  async function applied() {
    const { users, merchants, merchantCategories, payments } = sandbox.world;
    const trader = users.named('trader');
    const merchant = merchants.get(trader, MerchantType.Mall);
    if (!merchant) throw new Error('No merchant');
    const bill = merchantCategories.request(merchant, [choice()], '');
    const payOrder = payments.open(bill as Record<string, unknown>, trader.id);
    if ('id' in payOrder) payments.settle(payOrder, 0);
    return merchant;
  }
  const open = (merchantType: string | number = '6') =>
    renderApp({ account: 'trader', route: 'AdditionalBusinessCategory', params: { merchantType } });

  test('waits, and can be withdrawn', async () => {
    await applied();
    const app = await open();
    expectTexts('第三步，网站审核', '已加入申请类目', '等待审核');
    await press('撤销申请');
    await press('确定');
    expectTexts('撤销成功');
    await app.expectRoute('Home');
    expect(sandbox.calls(merchantRangesApi.cancelApply)).toMatchObject([{ query: { merchantType: '6' } }]);
  });

  test('offers its games, although they could not be loaded at first', async () => {
    sandbox.override(openedCategoriesApi.opened, { code: 1, message: '系统繁忙', times: 1 });
    await open();
    await press(/^添加经营类目/);
    await choose('radio', '网络游戏');
    expectTexts(oneLevel.Name);
  });

  test('offers its games, although they come only after the press', async () => {
    const release = sandbox.hold(openedCategoriesApi.opened);
    await open();
    await press(/^添加经营类目/);
    expect(screen.queryByRole('radio')).toBeNull();
    release();
    await settle();
    await choose('radio', '网络游戏');
    expectTexts(oneLevel.Name);
  });

  test('is made anew once its refusal has been acknowledged', async () => {
    sandbox.world.merchantCategories.reject(await applied());
    await open();
    expectTexts('很抱歉，追加经营类目审核失败！', '审核失败');
    sandbox.override(merchantRangesApi.acknowledge, { code: 1, message: '系统繁忙', times: 1 });
    await press('重新申请');
    expectTexts('很抱歉，追加经营类目审核失败！');
    await press('重新申请');
    expectTexts('第一步，选择经营类目', '添加经营类目(0/30) ');
  });

  test('leads from its approval back to the centre of that kind', async () => {
    sandbox.world.merchantCategories.approve(await applied());
    const app = await renderApp({
      account: 'trader',
      route: 'MerchantManagerCenter',
      params: { merchantType: 6 },
    });
    await app.navigate('MerchantCategoryList', { merchantTypes: 6 });
    expectTexts('有新进度啦');
    await press('追加经营类目');
    expectTexts('第四步，追加成功');
    await press('我知道了');
    expect(app.routeNames()).toEqual(['Tabbar', 'MerchantManagerCenter']);
    expectTexts('2');
  });

  test('shows as waiting once its payment is reported', async () => {
    await open(6);
    expectTexts('第一步，选择经营类目');
    await applied();
    await act(async () => appEvents.emit('PayOrderCharged', 'P1'));
    await settle();
    expectTexts('第三步，网站审核');
  });
});
