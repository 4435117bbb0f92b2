import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Platform } from 'react-native';
import { shopAccountApi } from '#/core/api/goods/shopAccount';
import { AuthorizeStatus, thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { GAME_LOGINS } from '#/sandbox/world/publishing/screenshotPermits';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { webViewCommands } from '#/testing/stand-ins/webView';
import { button, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import type { ScreenShotAuthModalProps } from './props';
import { ScreenShotAuthModal } from './ScreenShotAuthModal';

const game = GAMES.lowerCaseInitials;
const goods = {
  pwd: 'Mima1234',
  gamePlatform: 'qingqiu',
  gameId: 'qql_001',
  gameLastId: nodeNamed(game, '晨曦之森').Id,
  goodsType: goodsTypeNamed(game, '账号').Id,
};
const checkQQSuccess = jest.fn();
const authFailed = jest.fn();

function Owner(props: Partial<ScreenShotAuthModalProps>) {
  const [isShown, setShown] = useState(true);
  const hide = () => setShown(false);
  return (
    <ScreenShotAuthModal
      {...goods}
      account="fengting01"
      isMiHoYo
      {...props}
      visible={isShown}
      onHiddeModal={hide}
      checkQQSuccess={(id) => {
        checkQQSuccess(id);
        hide();
      }}
      authFailed={authFailed}
    />
  );
}

async function open(props: Partial<ScreenShotAuthModalProps> = {}) {
  render(<Owner {...props} />);
  await passTime(0);
}

const isOpen = () => screen.queryByText('授权中') !== null;
const codesSent = () => sandbox.world.inbox.all().map(({ code }) => code);
async function enterCode(code: string) {
  fill('验证码', code);
  await press('确定');
}

beforeEach(async () => {
  jest.useFakeTimers();
  checkQQSuccess.mockClear();
  authFailed.mockClear();
  webViewCommands.postMessage.mockClear();
  await sandbox.signIn('seller');
});

describe('a login by the goods service', () => {
  test('ends with the id, reported once', async () => {
    await open();
    expect(sandbox.calls(thirdScreenshotApi.authorize)[0]?.body).toEqual({
      LastId: goods.gameLastId,
      GoodsType: goods.goodsType,
      LoginUserName: 'fengting01',
      LoginPassWord: 'Mima1234',
      edit: false,
    });
    await passTime(4000);
    expect(checkQQSuccess.mock.calls).toEqual([[expect.stringMatching(/^[0-9a-f-]{36}$/)]]);
    expect(shownToasts()).toEqual(['授权成功']);
    expect(isOpen()).toBe(false);
  });

  test('asks for a code with all its zeros, and again after a wrong one', async () => {
    await open({ account: GAME_LOGINS.needsCode });
    await passTime(2500);
    expectTexts('验证码');
    expect(button('终止')).toBeDisabled();

    await enterCode('0x0 12');
    const sent = sandbox.calls(thirdScreenshotApi.sendVerifyCode);
    expect(sent[0]?.body).toMatchObject({ VerifyCode: '0012' });
    await passTime(2250);
    expect(shownToasts()).toEqual(['验证码有误，请重新填写']);
    expect(screen.queryByLabelText('验证码')).toBeNull();
    await passTime(1500);
    expect(screen.getByLabelText('验证码')).toHaveProp('value', '');

    await enterCode(codesSent()[0] ?? '');
    await passTime(2500);
    expect(checkQQSuccess).toHaveBeenCalledTimes(1);
  });

  test('goes on when sending the code got no answer', async () => {
    await open({ account: GAME_LOGINS.needsCode });
    await passTime(2500);
    sandbox.override(thirdScreenshotApi.sendVerifyCode, { times: 1, loseAnswer: true });
    await enterCode(codesSent()[0] ?? '');
    await passTime(2500);
    expect(checkQQSuccess).toHaveBeenCalledTimes(1);
  });

  test('can be started again if no code is entered for three minutes', async () => {
    await open({ account: GAME_LOGINS.needsCode });
    await passTime(2500);
    await enterCode('123');
    await passTime(180_000);
    expectTexts('验证码输入超时，授权已终止。您可以重新发布');
    expect(isOpen()).toBe(false);

    await press('重新发布');
    await passTime(500);
    expect(isOpen()).toBe(true);
    expect(sandbox.calls(thirdScreenshotApi.authorize)).toHaveLength(2);
  });

  test('is given up after 150 seconds', async () => {
    await open({ account: GAME_LOGINS.silent });
    await passTime(149_000);
    expect(isOpen()).toBe(true);
    expect(screen.getByLabelText('授权进度')).toHaveProp('aria-valuenow', 98);
    await passTime(1500);
    expect(shownToasts()).toEqual(['授权超时']);
    expect(isOpen()).toBe(false);
    expect([checkQQSuccess, authFailed].flatMap(({ mock }) => mock.calls)).toEqual([]);
  });

  test.each([
    ['a wrong password', GAME_LOGINS.wrongPassword, '游戏账号或密码错误'],
    ['a cancellation', 'fengting01', '取消授权'],
  ])('ends with %s', async (_, account, toast) => {
    if (toast === '取消授权') {
      sandbox.override(thirdScreenshotApi.status, { data: AuthorizeStatus.Cancelled });
    }
    await open({ account });
    await passTime(2500);
    expect(shownToasts()).toEqual([toast]);
    expect(isOpen()).toBe(false);
  });

  test('can be stopped by the user, and then ignores late answers', async () => {
    const release = sandbox.hold(thirdScreenshotApi.authorize);
    await open();
    await press('终止');
    expectTexts('终止授权后您需要重新发布商品，您确定要终止授权吗？');
    await press('确定');
    release();
    await passTime(3000);
    expect(isOpen()).toBe(false);
    expect(sandbox.calls(thirdScreenshotApi.status)).toEqual([]);
  });
});

test.each([
  ['********', 'Cunchu99'],
  ['Xin12345', 'Xin12345'],
])('of edited goods, the password %s is sent as %s', async (pwd, sent) => {
  sandbox.override(shopAccountApi.password, { data: { Password: 'Cunchu99' } });
  await open({ pwd, goodsNum: 'ZH1' });
  expect(sandbox.calls(thirdScreenshotApi.authorize)[0]?.body).toMatchObject({ LoginPassWord: sent });
});

test('a password that comes after the user has stopped logs nobody in', async () => {
  sandbox.override(shopAccountApi.password, { data: { Password: 'Cunchu99' } });
  const release = sandbox.hold(shopAccountApi.password);
  await open({ pwd: '********', goodsNum: 'ZH1' });
  await press('终止');
  await press('确定');
  release();
  await passTime(1000);
  expect(sandbox.calls(thirdScreenshotApi.authorize)).toEqual([]);
});

describe('a login on the outside page', () => {
  const view = () => screen.getByTestId('web-view', { includeHiddenElements: true });
  const say = (message: object) =>
    fireEvent(view(), 'message', { nativeEvent: { data: JSON.stringify(message), url: 'about:blank' } });
  const told = () => webViewCommands.postMessage.mock.calls.map(([text]) => JSON.parse(text));
  const login = {
    user: 'fengting01',
    pwd: 'Mima1234',
    gameId: 'qql_001',
    gamePlatform: 'qingqiu',
    channel: 'velmora',
  };

  beforeEach(async () => {
    await open({ isMiHoYo: false });
    fireEvent(view(), 'loadEnd');
    fireEvent(view(), 'loadEnd');
  });

  test('sends the page its login once, and succeeds once', async () => {
    expect(told()).toEqual([{ ...login, actionType: 'login' }]);
    say({ actionType: 'ready' });
    const page = view();
    const message = { nativeEvent: { data: '{"actionType":"data","data":{"code":3001}}', url: '' } };
    fireEvent(page, 'message', message);
    fireEvent(page, 'message', message);
    await passTime(0);
    expect(checkQQSuccess).toHaveBeenCalledTimes(1);
    expect(sandbox.calls(thirdScreenshotApi.confirmLogin)).toHaveLength(1);
    expect(sandbox.calls(thirdScreenshotApi.status)).toEqual([]);
  });

  test('hands the page the code, and fails with its message', async () => {
    await press('终止');
    say({ actionType: 'verifyCode' });
    await passTime(500);
    expect(screen.queryByText(/^终止授权后/)).toBeNull();
    await enterCode('001234');
    expect(told().at(-1)).toEqual({ ...login, verifyCode: '001234', actionType: 'verifyCode' });

    say({ actionType: 'data', data: { code: 3002, message: '账号或密码错误' } });
    await passTime(500);
    expect(shownToasts()).toEqual(['账号或密码错误']);
    expect(authFailed).toHaveBeenCalledTimes(1);
    expect(isOpen()).toBe(false);
  });

  test('can be started again if no code is entered in time, whatever the page reports', async () => {
    say({ actionType: 'VerifyCode' });
    await passTime(180_500);
    say({ actionType: 'data', data: { code: 3005, message: '超时' } });
    say({ actionType: 'VerifyCode' });
    await passTime(500);
    expectTexts('验证码输入超时，授权已终止。您可以重新发布');
    expect(authFailed).not.toHaveBeenCalled();
  });

  test('ends when the system closes its page, as it may while the user looks for the code', async () => {
    say({ actionType: 'verifyCode' });
    fireEvent(view(), Platform.OS === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone');
    await passTime(500);
    expect(shownToasts()).toEqual(['授权超时']);
    expect(isOpen()).toBe(false);
  });

  test('opens no other address', () => {
    const own = ['about:blank', 'https://game-login.velmora.test/account-check'];
    const foreign = [
      'https://game-login.velmora.test.evil.test/',
      'file:///etc/hosts',
      'javascript:alert(1)',
    ];
    const mayLoad = (url: string) => view().props.onShouldStartLoadWithRequest({ url });
    expect([...own, ...foreign].filter(mayLoad)).toEqual(own);
  });
});
