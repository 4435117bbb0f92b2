import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { openFaceCheck } from '#/core/links/openFaceCheck';
import { listenTo } from '#/testing/events';
import { openLink } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

const PAGE = 'alipays://platformapi/startapp?appId=1';
const PASSWORD = 'veltrade://alipayAuthChangePayPwd';
const REAL_NAME = 'veltrade://realNameAuth';

const pass = (from: string) => sandbox.world.faceChecks.pass(sandbox.world.users.named('buyer'), from, 0);

async function comeBack(url: string) {
  await openLink(url);
  await passTime(2000);
}

beforeEach(() => jest.useFakeTimers());

test('the link that the system brings back is followed once, for the latest check, until that is given up', async () => {
  const app = await renderApp({ account: 'buyer' });
  pass('newpay-6');
  pass('newpay-7');
  const former = { returnUrl: PASSWORD, from: 'newpay-6' };

  openFaceCheck(PAGE, former)();
  expect(Linking.openURL).toHaveBeenCalledWith(PAGE);
  await comeBack(PASSWORD);
  await app.expectRoute('Home');

  const giveUpFormer = openFaceCheck(PAGE, former);
  openFaceCheck(PAGE, { ...former, from: 'newpay-7' });
  giveUpFormer();
  await comeBack(REAL_NAME);
  await app.expectRoute('Home');
  await comeBack(PASSWORD);
  await app.expectRoute('InputPwdAndVerify', { securityToken: 'newpay-7' });
  await comeBack(PASSWORD);
  expect(app.routes()).toHaveLength(2);
});

test('a verified user finds no screen that says otherwise behind the result', async () => {
  const app = await renderApp({ account: 'failed', route: 'RealNameCompleted' });
  await app.navigate('RealNameChooseWay');
  await app.navigate('RealNameFirstPage');
  sandbox.override(faceCheckApi.realNameResult, { data: true });
  openFaceCheck(PAGE, { returnUrl: REAL_NAME });
  await comeBack(REAL_NAME);
  expect(app.routeNames()).toEqual(['Tabbar', 'RealNameCompleted']);
});

test('a check that begins ends the wait for the former one', async () => {
  await renderApp({ account: 'buyer' });
  openFaceCheck(PAGE, { returnUrl: REAL_NAME });
  await comeBack(REAL_NAME);
  openFaceCheck(PAGE, { returnUrl: REAL_NAME });
  await passTime(10_000);
  expect(screen.queryByText(/正在查询结果|实名认证失败/)).toBeNull();
});

test('a result opens nothing over what the user has opened meanwhile', async () => {
  const app = await renderApp({ account: 'buyer' });
  const userChanged = listenTo('UserInfoChanged');
  pass('veltrade');
  openFaceCheck(PAGE, { returnUrl: REAL_NAME });
  await openLink(REAL_NAME);
  await app.navigate('CdkExchange');
  await passTime(2000);
  await app.expectRoute('CdkExchange');
  expect(userChanged).toHaveBeenCalledTimes(1);
});

test('an old link of another appeal asks for the one that was begun, whose screen gives way', async () => {
  const app = await renderApp({ route: 'PhoneAppealNew' });
  sandbox.override(faceCheckApi.appealResult, { data: { Token: 'face-A9' } });
  openFaceCheck(PAGE, { returnUrl: 'veltrade://alipayAuthModifyMobile?ApplyId=A9' });
  await app.navigate('CdkExchange');
  await comeBack('veltrade://alipayAuthModifyMobile?ApplyId=A1');
  expect(sandbox.calls(faceCheckApi.appealResult)).toMatchObject([{ query: { applyId: 'A9' } }]);
  expect(app.routes()).toMatchObject([{}, { name: 'ModifyBindMobileIputNum' }, { name: 'CdkExchange' }]);
});
