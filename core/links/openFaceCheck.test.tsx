import { Linking } from 'react-native';
import { openFaceCheck } from '#/core/links/openFaceCheck';
import { openLink } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

const CHECK = 'alipays://platformapi/startapp?appId=1';
const RETURN = 'veltrade://alipayAuthChangePayPwd';

test('the link that the system brings back is followed only while a screen waits for it', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer' });
  sandbox.world.faceChecks.pass(sandbox.world.users.named('buyer'), 0);

  const stopWaiting = openFaceCheck(CHECK, 'newpay-6');
  expect(Linking.openURL).toHaveBeenCalledWith(CHECK);
  stopWaiting();
  await openLink(RETURN);
  await passTime(2000);
  await app.expectRoute('Home');

  openFaceCheck(CHECK, 'newpay-7');
  await openLink(RETURN);
  await passTime(2000);
  await app.expectRoute('InputPwdAndVerify', { securityToken: 'newpay-7' });
});
