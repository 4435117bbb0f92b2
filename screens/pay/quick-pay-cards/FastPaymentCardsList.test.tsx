/*
 * Drives the list of quick-pay cards against the sandbox: a change of the default, a deletion, and
 * which cards show in what order. The clock is faked before signing in, and each press lets time
 * pass before the next check.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { quickPayApi } from '#/core/api/newpay/quickPay';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';
import { FastPaymentCardsList } from './FastPaymentCardsList';

/**
 * The text must end in 银行 and optional digits, so a name such as 银行19 counts, but not the label
 * 广发银行 信用卡 (1234) of a dialog.
 */
const banks = () => screen.getAllByText(/银行\d*$/).map((text) => text.props.children);

async function press(text: string) {
  fireEvent.press(screen.getByText(text));
  await passTime(750);
}

async function open() {
  jest.useFakeTimers();
  await sandbox.signIn('buyer');
  await render(<FastPaymentCardsList />);
  await passTime(250);
}

test('a card is made the default, and then deleted', async () => {
  await open();
  await press('广发银行');
  await press('设为默认');
  expect(screen.getByText('默认快捷支付银行卡切换成功!')).toBeOnTheScreen();
  expect(banks()).toEqual(['广发银行', '招商银行']);

  await press('广发银行');
  expect(screen.queryByText('设为默认')).toBeNull();
  await press('删除');
  expect(screen.getByTestId('in-question')).toHaveTextContent(/^广发银行 信用卡 \(\d{4}\)$/);
  await press('确定');
  expect(banks()).toEqual(['招商银行']);
});

// The default comes first, whatever its position. At 22 it lies beyond the first 20 cards and is
// added to them, which makes 21; at 3 it is one of the 20.
test.each([
  [22, 21],
  [3, 20],
])('of 25 cards with the default at %i, %i show', async (position, count) => {
  const data = Array.from({ length: 25 }, (_, index) => ({
    Id: String(index),
    BankName: `银行${index}`,
    IsDefault: index === position,
  }));
  sandbox.override(quickPayApi.cards, { data });
  await open();
  expect(banks()).toHaveLength(count);
  expect([banks()[0], banks().at(-1)]).toEqual([`银行${position}`, '银行19']);
});
