import { fireEvent, screen } from '@testing-library/react-native';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { CommonInput } from './CommonInput';
import { NewPhoneCode } from './NewPhoneCode';

test.each([
  ['text', {}, ' 买买提 Ali ', '买买提 Ali', '买买提 Ali'],
  ['a masked text', { secureTextEntry: true }, ' p w ', ' p w ', ' p w '],
  ['a number', { isPhoneNum: true }, '138-0000-00001', '13800000000', '13800000000'],
  ['a number with the country code', { isPhoneNum: true }, '8613800000000', '13800000000', '13800000000'],
  ['what cannot become a mobile number', { isPhoneNum: true }, '2', '', undefined],
])('of %s the row keeps and reports what counts', (_, props, typed, kept, reported) => {
  const report = jest.fn();
  render(<CommonInput title="值" callBackText={report} {...props} />);
  fill('值', typed);
  expect(screen.getByLabelText('值')).toHaveProp('value', kept);
  fireEvent(screen.getByLabelText('值'), 'blur');
  expect(screen.getByLabelText('值')).toHaveProp('value', reported ?? '');
  expect(report.mock.lastCall).toEqual(reported === undefined ? undefined : [reported]);
});

test('a blank between two words stays while they are typed', () => {
  render(<CommonInput title="值" />);
  for (const typed of ['Ali', 'Ali ', 'Ali K', 'Ali ']) {
    fill('值', typed);
    expect(screen.getByLabelText('值')).toHaveProp('value', typed);
  }
});

test('the clear mark shows only over a text that is being edited', () => {
  const report = jest.fn();
  render(<CommonInput title="值" isShowClear inputContent="138 0000" isPhoneNum callBackText={report} />);
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent(screen.getByLabelText('值'), 'focus');
  fireEvent.press(button('清除'));
  expect(screen.queryByRole('button')).toBeNull();
  expect(report.mock.calls).toEqual([['']]);
});

test('a code goes only to another number, and can be asked for again until the count begins', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  sandbox.act('set-captchas', { sms: 'off' });
  const row = (phone: string) => (
    <NewPhoneCode phone={phone} currentPhone="13800000000" callBackText={() => {}} />
  );
  const view = render(row(''));
  await press('获取验证码');
  view.rerender(row('13800000000'));
  await press('获取验证码');
  expect(shownToasts()).toEqual(['请输入手机号', '联系电话不合法']);

  view.rerender(row('13900000000'));
  await press('获取验证码');
  await passTime(900);
  await press('获取验证码');
  expect(sandbox.calls(verifyCodeApi.send)).toHaveLength(2);
  await passTime(1000);
  expect(button('59s后重新获取')).toBeDisabled();
  await passTime(59_000);
  expect(button('重新获取')).toBeEnabled();
});
