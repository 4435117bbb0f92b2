import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, TextInput } from 'react-native';
import { withdrawApi } from '#/core/api/newpay/withdraw';
import { USABLE_CARD_STATE, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { goBack, pushScreen } from '#/core/navigation/navigate';
import { signOut } from '#/core/session/signOut';
import { endOtherSession } from '#/core/session/takeOver';
import { setAppState } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

const open = (account: string) => renderApp({ account, route: 'CashWithdrawal' });
const amountField = () => screen.getByLabelText('提现金额');

async function confirmWith(password: string) {
  await press('确定提现');
  fireEvent.changeText(screen.getByLabelText('支付密码'), password);
  await press('确定');
  await passTime(1000);
}

test('a refusal keeps the amount; one withdrawal goes out at a time, to the chosen card', async () => {
  // A code for a withdrawal is never sent by WeChat.
  await sandbox.act('set-verify-way', { account: 'buyer', way: VerifyWay.WeChat });
  const app = await open('buyer');
  await press(/^提现至/);
  await press(/^支付宝/);
  await passTime(500);
  fireEvent.changeText(amountField(), '400');
  await confirmWith('a&b#c%');
  expect(screen.getByText('支付密码错误')).toBeOnTheScreen();
  expect(sandbox.calls(withdrawApi.add)[0]?.query).toMatchObject({
    money: '400',
    verifyCode: 'a&b#c%',
    verifyWay: '2',
  });

  const release = sandbox.hold(withdrawApi.add);
  await confirmWith('258369');
  await press('确定提现');
  expect(sandbox.calls(verifyConfigurationApi.getDefault)).toHaveLength(2);
  release();
  await app.expectRoute('CashWithdrawalResult');
  expectTexts('3.00元', '397.00元', '支付宝');

  await press('继续提现');
  expect(screen.getByText('可提现金额：460.50 元')).toBeOnTheScreen();
  expect(screen.getByText('尾号3308')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '确定提现' })).toBeDisabled();
});

test.each([VerifyWay.WeChat, VerifyWay.Email])(
  'the pay password stands in for the default way %i',
  async (way) => {
    await sandbox.act('set-verify-way', { account: 'buyer', way });
    const app = await open('buyer');
    fireEvent.changeText(amountField(), '400');
    await confirmWith('258369');
    expect(sandbox.calls(withdrawApi.add)).toMatchObject([{ query: { verifyWay: '2' } }]);
    await app.expectRoute('CashWithdrawalResult');
  },
);

test('an amount whose withdrawal got no answer is cleared, so it is not sent again, and the user is told why', async () => {
  const app = await open('buyer');
  fireEvent.changeText(amountField(), '400');
  sandbox.override(withdrawApi.add, { loseAnswer: true });
  await confirmWith('258369');

  expect(screen.getByText('可提现金额：460.50 元')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '确定提现' })).toBeDisabled();
  await press('查询提现记录');
  await app.expectRoute('BalanceRecord');
  expect(screen.getByText('-400.00')).toBeOnTheScreen();
});

test('a user who leaves before the answer to a withdrawal is lost must read so before the next withdrawal', async () => {
  const app = await open('buyer');
  fireEvent.changeText(amountField(), '400');
  sandbox.override(withdrawApi.add, { loseAnswer: true, delayMs: 5000 });
  await confirmWith('258369');
  await press('返回');
  await app.navigate('CashWithdrawal');
  fireEvent.changeText(amountField(), '400');
  expect(screen.getByRole('button', { name: '确定提现' })).toBeDisabled();

  await press('返回');
  await passTime(5000);
  expect(screen.getByText('提现申请可能已提交，请先查询提现记录')).toBeOnTheScreen();
  await app.navigate('CashWithdrawal');
  expect(screen.getByText('提现结果未知')).toBeOnTheScreen();
});

test.each([
  ['the same user', 'buyer', 1],
  ['another, who is not told', 'seller', 0],
])(
  'a withdrawal whose answer is lost after the logout waits for the login of %s',
  async (_, account, told) => {
    const app = await open('buyer');
    fireEvent.changeText(amountField(), '400');
    sandbox.override(withdrawApi.add, { loseAnswer: true, delayMs: 5000 });
    await confirmWith('258369');
    await press('返回');
    await app.navigate('Mine');
    await act(signOut);
    await passTime(6000);
    await app.expectRoute('Mine');

    await act(() => endOtherSession(sandbox.world.users.named(account).userName));
    await sandbox.signIn(account);
    await app.navigate('CashWithdrawal');
    expect(screen.queryAllByText('提现结果未知')).toHaveLength(told);
  },
);

test('the result of a withdrawal does not open over what the user has opened since', async () => {
  const app = await open('buyer');
  fireEvent.changeText(amountField(), '400');
  const release = sandbox.hold(withdrawApi.add);
  await confirmWith('258369');
  await app.navigate('MyWallet');
  release();
  await passTime(500);
  expect(screen.getByText('您的提现申请已提交！')).toBeOnTheScreen();
  await app.expectRoute('MyWallet');
});

test('a card under review is not offered, and alone it is refused before any code is sent', async () => {
  await open('seller');
  await press(/^提现至/);
  expect(screen.queryByText('尾号5126')).toBeNull();
  const cards = sandbox.world.withdrawCards;
  const seller = sandbox.world.users.named('seller');
  for (const card of [...cards.of(seller)])
    if (card.CardState === USABLE_CARD_STATE) cards.remove(seller, card);
  act(() => pushScreen('MyWallet'));
  await passTime(500);
  act(goBack);
  await passTime(500);
  fireEvent.changeText(amountField(), '400');
  await press('确定提现');
  expect(screen.getByText('该银行卡尚未通过审核，暂不可用')).toBeOnTheScreen();
  expect(sandbox.calls(verifyConfigurationApi.getDefault)).toEqual([]);
});

test('a press before the cards have arrived waits for them', async () => {
  const release = sandbox.hold(withdrawCardsApi.list);
  await open('buyer');
  fireEvent.changeText(amountField(), '400');
  await press('确定提现');
  release();
  await passTime(500);
  expect(screen.getByLabelText('支付密码')).toBeOnTheScreen();
});

test('cards that could not be loaded come with the next return to the app', async () => {
  sandbox.override(withdrawCardsApi.list, { drop: true, times: 1 });
  await open('buyer');
  expect(screen.queryByText('尾号3308')).toBeNull();
  await setAppState('background');
  await setAppState('active');
  expect(screen.getByText('尾号3308')).toBeOnTheScreen();
});

test('a limit that could not be loaded is loaded again when the user takes it all', async () => {
  sandbox.override(withdrawApi.info, { drop: true, times: 1 });
  await open('buyer');
  expect(screen.getByText('可提现金额：--')).toBeOnTheScreen();
  await press('全部提现');
  expect(amountField()).toHaveDisplayValue('860.5');
});

test('no other card can be chosen while a withdrawal to this one is prepared, nor shows while it is confirmed', async () => {
  await open('buyer');
  await press(/^提现至/);
  await press(/^支付宝/);
  await passTime(500);
  fireEvent.changeText(amountField(), '400');
  const release = sandbox.hold(verifyConfigurationApi.getDefault);
  await press('确定提现');
  await passTime(4000);
  expect(screen.getByRole('button', { name: /^提现至/ })).toBeDisabled();
  release();
  await passTime(500);

  act(() => pushScreen('MyWallet'));
  await passTime(500);
  act(goBack);
  await passTime(500);
  expect(screen.getByLabelText('支付密码')).toBeOnTheScreen();
  expect(screen.getByText('13800000001', { includeHiddenElements: true })).toBeOnTheScreen();
});

test('a list that arrives late leaves the chosen card; coming back starts with the default one', async () => {
  async function leaveAndComeBack() {
    act(() => pushScreen('MyWallet'));
    await passTime(500);
    act(goBack);
    await passTime(500);
  }
  await open('buyer');
  const release = sandbox.hold(withdrawCardsApi.list);
  await leaveAndComeBack();
  await press(/^提现至/);
  await press(/^支付宝/);
  release();
  await passTime(500);
  expect(screen.getByText('13800000001')).toBeOnTheScreen();

  sandbox.hold(withdrawCardsApi.list);
  await leaveAndComeBack();
  expect(screen.getByText('尾号3308')).toBeOnTheScreen();
});

test('the code countdown outlasts the dialog, which an empty input does not close', async () => {
  await open('seller');
  await press('全部提现');
  await press('确定提现');
  await press('确定');
  await press('获取验证码');
  await press('取消');
  await passTime(2000);
  await press('确定提现');
  expect(screen.getByRole('button', { name: '58S重新获取' })).toBeDisabled();
  await passTime(58_000);
  expect(screen.getByRole('button', { name: '重新获取' })).toBeEnabled();
  expect(sandbox.calls(withdrawApi.add)).toHaveLength(0);
});

test('nothing is asked below the minimum, or without a real card', async () => {
  sandbox.override(withdrawCardsApi.list, { code: 1, message: '系统繁忙' });
  await open('buyer');
  fireEvent.changeText(amountField(), '0.5');
  await press('确定提现');
  expect(screen.getByText('最小提现金额1')).toBeOnTheScreen();

  fireEvent(amountField(), 'blur');
  expect(amountField()).toHaveDisplayValue('1');
  await passTime(1000);
  await press('确定提现');
  expect(sandbox.calls(verifyConfigurationApi.getDefault)).toHaveLength(0);
});

test('the field is left when the keyboard hides', async () => {
  await open('buyer');
  const blur = jest.spyOn(TextInput.prototype, 'blur').mockClear();
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(blur).toHaveBeenCalledTimes(1);
});

test('without a card the countdown runs only in front, and anew on each return', async () => {
  const app = await open('newcomer');
  await passTime(9000);
  act(() => pushScreen('MyWallet'));
  await passTime(20_000);
  await app.expectRoute('MyWallet');

  act(goBack);
  await passTime(9000);
  expect(screen.getByText('1秒后自动进入提现银行卡设置')).toBeOnTheScreen();
  await passTime(1000);
  await app.expectRoute('BankCardManage');
});

test('an unverified user without a card is sent to real-name verification', async () => {
  const app = await open('unverified');
  await press('立即设置');
  await app.expectRoute('RealNameChooseWay');
});
