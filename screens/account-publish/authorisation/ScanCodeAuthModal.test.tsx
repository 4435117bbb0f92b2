import { screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AuthorizeStatus, thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, press, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { ScanCodeAuthModal } from './ScanCodeAuthModal';

const SPINNER_TEXT = '二维码生成时间约30秒';
const game = GAMES.mobileFlagship;
const authResult = jest.fn();
let open = () => {};

function Owner() {
  const [isShown, setShown] = useState(true);
  open = () => setShown(true);
  return (
    <ScanCodeAuthModal
      visible={isShown}
      lastId={nodeNamed(game, '晨曦之森').Id}
      goodsTypeId={goodsTypeNamed(game, '账号').Id}
      onHiddeModal={() => setShown(false)}
      authResult={authResult}
    />
  );
}

const code = () => screen.queryByLabelText('授权二维码');
const title = () => screen.queryByText('账号授权');

function decide(status: AuthorizeStatus, message?: string) {
  const { screenshotPermits } = sandbox.world;
  const scanId = new URL(screenshotPermits.shownCode() ?? '').searchParams.get('scan') ?? '';
  const permit = screenshotPermits.scanned(scanId);
  if (permit) screenshotPermits.decide(permit, { status, message });
}

beforeEach(async () => {
  jest.useFakeTimers();
  authResult.mockClear();
  await sandbox.signIn('seller');
  render(<Owner />);
  await passTime(0);
});

test('a scan authorises the screenshots once, for the account that the sheet names', async () => {
  expectTexts('请打开【微信】扫码完成截图授权', `${game.Name} | 安卓微信`, SPINNER_TEXT);
  await passTime(2000);
  expect(code()).toBeOnTheScreen();
  expect(screen.queryByText(SPINNER_TEXT)).toBeNull();

  decide(AuthorizeStatus.Authorized);
  await passTime(2000);
  expect(authResult.mock.calls).toEqual([[true, expect.stringMatching(/^[0-9a-f-]{36}$/)]]);
  expect(shownToasts()).toEqual(['授权成功']);
  expect(title()).toBeNull();
});

test('a code expires after 100 seconds on screen, even while answers are lost, and can be renewed', async () => {
  await passTime(98_000);
  expect(screen.queryByText('二维码已过期')).toBeNull();
  sandbox.override(thirdScreenshotApi.status, { times: 8, drop: true });
  await passTime(10_000);
  expectTexts('二维码已过期');

  sandbox.override(thirdScreenshotApi.renewCode, { times: 1, drop: true });
  await press(/二维码已过期/, 2);
  expect(sandbox.calls(thirdScreenshotApi.renewCode)).toHaveLength(1);
  expectTexts('二维码已过期');
  await press(/二维码已过期/);
  await passTime(1000);
  expectTexts(SPINNER_TEXT);
  await passTime(1000);
  expect(code()).toBeOnTheScreen();
  expect(screen.queryByText('二维码已过期')).toBeNull();
});

test('a code grows old while the phone sleeps, which stops the timers', async () => {
  await passTime(2000);
  expect(code()).toBeOnTheScreen();
  jest.setSystemTime(Date.now() + 100_000);
  await passTime(1000);
  expectTexts('二维码已过期');
});

test.each([
  [AuthorizeStatus.Cancelled, '', '取消授权'],
  [AuthorizeStatus.Failed, '未绑定角色', '未绑定角色'],
  [AuthorizeStatus.Refused, '账号异常', '账号异常'],
])('status %i ends it without a permission', async (status, message, toast) => {
  decide(status, message);
  await passTime(1000);
  expect(shownToasts()).toEqual([toast]);
  expect(authResult.mock.calls).toEqual([[false]]);
  await passTime(500);
  expect(title()).toBeNull();
});

test('a refusal closes the sheet without a verdict, and a missing answer is passed over', async () => {
  sandbox.override(thirdScreenshotApi.status, { times: 1, drop: true });
  sandbox.override(thirdScreenshotApi.status, { times: 1, code: 4001, message: '请重新登录' });
  await passTime(1000);
  expect(shownToasts()).toEqual([]);
  await passTime(1500);
  expect(shownToasts()).toEqual(['请重新登录']);
  expect(title()).toBeNull();
  expect(authResult).not.toHaveBeenCalled();
});

test('late answers to a closed authorisation are ignored', async () => {
  tap('button', '关闭');
  await passTime(500);
  const release = sandbox.hold(thirdScreenshotApi.authorize);
  open();
  await passTime(500);
  tap('button', '关闭');
  release();
  const asked = sandbox.calls(thirdScreenshotApi.status).length;
  await passTime(3000);
  expect(sandbox.calls(thirdScreenshotApi.status)).toHaveLength(asked);
  expect(authResult).not.toHaveBeenCalled();
});
