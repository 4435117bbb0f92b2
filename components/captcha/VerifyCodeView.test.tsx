import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { captchaPageUrl } from '#/core/constants/settings';
import { pressBackKey } from '#/testing/phone';
import { render } from '#/testing/render';
import { webViewCommands } from '#/testing/stand-ins/webView';
import { press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { VerifyCodeView } from './VerifyCodeView';

/**
 * The view looks at `ticket` and `randstr`, which must both be filled; `ret` is passed on
 * unchecked.
 */
const SOLVED = { ticket: 't', randstr: 'r', ret: 0 };

async function show(aid = 'aid') {
  const owner = { success: jest.fn(), cancel: jest.fn() };
  await render(<VerifyCodeView visible tencentCodeAppID="19" tencentCodeAidEncrypted={aid} {...owner} />);
  return owner;
}

const page = (event: string, nativeEvent = {}) =>
  fireEvent(screen.getByTestId('web-view'), event, { nativeEvent });

test('a captcha page is started once, with values that cannot change the call', async () => {
  // Both kinds of quotes and a final backslash would end or break a string literal that was not
  // escaped.
  const hostile = `'"); steal(); ("\\`;
  await show(hostile);
  page('loadEnd');
  page('loadEnd');

  const scripts = webViewCommands.injectJavaScript.mock.calls.flat();
  const loadCodeView = jest.fn();
  // Really runs the injected scripts, with `loadCodeView` as a parameter. If the value broke out
  // of its string, this would throw or record other arguments. The single recorded call also shows
  // that the second `loadEnd` did nothing.
  for (const script of scripts) new Function('loadCodeView', script)(loadCodeView);
  expect(loadCodeView.mock.calls).toEqual([['19', hostile]]);
});

test('a captcha takes a solution only from its own page', async () => {
  const { success, cancel } = await show();
  // This host merely contains the expected-looking name, so comparing a part of the address would
  // not be enough. The message is dropped without cancelling, and the same data then succeeds from
  // the right page.
  page('message', { data: JSON.stringify(SOLVED), url: 'https://user.velmora.test.evil.example/' });
  expect(success).not.toHaveBeenCalled();
  page('message', { data: JSON.stringify(SOLVED), url: captchaPageUrl });
  expect(success).toHaveBeenCalledWith(SOLVED);
  expect(cancel).not.toHaveBeenCalled();
});

// Each row holds a function because the table is built before anything is rendered. The process
// and back events differ between iOS and Android.
test.each([
  ['half a solution', () => page('message', { data: '{"ticket":"t","randstr":""}', url: captchaPageUrl })],
  ['a message that is no JSON', () => page('message', { data: '<html>', url: captchaPageUrl })],
  ['a page that fails to load', () => page('error')],
  [
    'the end of its process',
    () => page(Platform.OS === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone'),
  ],
  ["the system's back action", () => (Platform.OS === 'ios' ? page('accessibilityEscape') : pressBackKey())],
])('a captcha is cancelled by %s', async (_, happen) => {
  const { success, cancel } = await show();
  await happen();
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(success).not.toHaveBeenCalled();
});

test('a captcha that fails to load says why nothing shows', async () => {
  await show();
  page('error');
  expect(shownToasts()).toEqual(['请检查您的网络是否已经连接']);
});

test('a captcha that stays blank can be closed after a while', async () => {
  // The fake clock has to be in place before `show`, because the delay starts on mounting. The
  // 8000 matches `OWN_CLOSE_AFTER_MS`, before which there is no close button.
  jest.useFakeTimers();
  const { cancel } = await show();
  expect(screen.queryByRole('button', { name: '关闭' })).toBeNull();
  await passTime(8000);
  await press('关闭');
  expect(cancel).toHaveBeenCalledTimes(1);
});
