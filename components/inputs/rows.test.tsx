/*
 * Exercises the form rows through what a user sees and presses: the password row, the text row,
 * and the row that sends a code to a bound phone. The code tests sign in to a sandbox and press
 * the real button, so they cover the path from the press through useSendButton to the request and
 * the countdown.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { boundCodeApi, SendWay } from '#/core/api/thirdbind/boundCode';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { button } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { CommonInputItem } from './CommonInputItem';
import { CommonInputPwd } from './CommonInputPwd';
import { SendCodeToBindedWay } from './SendCodeToBindedWay';

const PURPOSE = '支付_交易平台_全部_银行卡管理';
const noCode = { code: '', onSaveVerifyCode: () => {} };
/**
 * Uses queryByRole, which gives null when there is no such button, so that its absence can be
 * checked.
 */
const clearButton = () => screen.queryByRole('button', { name: '清除' });

// The delay after a blur and the countdown both run on timers, which passTime moves on.
beforeEach(() => jest.useFakeTimers());

test('a password row reports with its index, clears, and unmasks', async () => {
  const onSavePwd = jest.fn();
  render(<CommonInputPwd title="密码" index={2} onSavePwd={onSavePwd} />);
  const field = screen.getByLabelText('密码');

  fireEvent(field, 'focus');
  expect(clearButton() !== null).toBe(Platform.OS === 'android');
  fireEvent.changeText(field, 'secret');
  expect(field).toHaveProp('secureTextEntry', true);
  fireEvent.press(button('显示密码'));
  expect(field).toHaveProp('secureTextEntry', false);

  fireEvent.press(button('清除'));
  expect(onSavePwd.mock.calls).toEqual([
    ['secret', 2],
    ['', 2],
  ]);
  expect(clearButton()).toBeNull();

  fireEvent.changeText(field, 'again');
  // The clear button outlasts the blur for a moment, so that a press on it still counts. It is
  // gone 200 ms later.
  fireEvent(field, 'blur');
  expect(clearButton()).not.toBeNull();
  await passTime(200);
  expect(clearButton()).toBeNull();
});

test('a text row keeps what was typed until its content changes; a selector reports a press', () => {
  const select = jest.fn();
  render(<CommonInputItem title="银行" content="甲" />);
  fireEvent.changeText(screen.getByLabelText('银行'), '乙');
  // Only subContent differs here, so the typed text must survive. The next render changes content,
  // which replaces it.
  screen.rerender(<CommonInputItem title="银行" content="甲" subContent="必填" />);
  expect(screen.getByLabelText('银行')).toHaveDisplayValue('乙');
  screen.rerender(<CommonInputItem title="银行" content="丙" />);
  expect(screen.getByLabelText('银行')).toHaveDisplayValue('丙');

  screen.rerender(
    <CommonInputItem title="银行" content="丙" index={1} selectorStyle textInputSelect={select} />,
  );
  fireEvent.press(screen.getByText('丙'));
  expect(select).toHaveBeenCalledWith(1);
});

test('a code goes to the bound phone once, and the button counts down to its standard text', async () => {
  await sandbox.signIn('buyer');
  render(<SendCodeToBindedWay way={SendWay.Phone} purpose={PURPOSE} btnTitle="获取验证码" {...noCode} />);

  fireEvent.press(button('获取验证码'));
  // The second press follows at once, before any countdown has started. The throttle and the
  // submit lock in useSendButton must hold it back, so the inbox gets a single code.
  fireEvent.press(button('获取验证码'));
  await screen.findByText('发送成功');
  const { inbox, users } = sandbox.world;
  expect(inbox.all()).toMatchObject([{ to: users.named('buyer').phone, purpose: PURPOSE }]);

  await passTime(1000);
  expect(button('59s后重新获取')).toBeDisabled();
  // One second has passed already, so this completes the minute. The label then becomes the
  // default for again, not btnTitle, which serves only as the first label.
  await passTime(59_000);
  expect(button('发送验证码')).toBeEnabled();
});

test('a way that is not bound is refused, and starts no countdown', async () => {
  await sandbox.signIn('email-only');
  render(<SendCodeToBindedWay way={SendWay.Phone} purpose={PURPOSE} {...noCode} />);

  fireEvent.press(button('发送验证码'));
  await passTime(1200);
  // The request does go out, and its answer is the refusal. The send function then resolves to
  // false, so useSendButton stops before the success toast and the countdown.
  expect(sandbox.calls(boundCodeApi.send)).not.toHaveLength(0);
  expect(screen.getByText('该验证方式尚未绑定')).toBeOnTheScreen();
  expect(screen.queryByText('发送成功')).toBeNull();
  expect(button('发送验证码')).toBeEnabled();
});
