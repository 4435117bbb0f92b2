import { Linking } from 'react-native';
import { openFaceCheck } from '#/core/links/openFaceCheck';
import { openLink } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

const CHECK = 'alipays://platformapi/startapp?appId=1';
const RETURN = 'veltrade://alipayAuthChangePayPwd';

test('the link that the system brings back is followed for the latest check, until that is given up', async () => {
  jest.useFakeTimers();
  const app = await renderApp({ account: 'buyer' });
  const buyer = sandbox.world.users.named('buyer');
  sandbox.world.faceChecks.pass(buyer, 'newpay-6', 0);
  sandbox.world.faceChecks.pass(buyer, 'newpay-7', 0);

  openFaceCheck(CHECK, 'newpay-6')();
  expect(Linking.openURL).toHaveBeenCalledWith(CHECK);
  await openLink(RETURN);
  await passTime(2000);
  await app.expectRoute('Home');

  const giveUpFormer = openFaceCheck(CHECK, 'newpay-6');
  openFaceCheck(CHECK, 'newpay-7');
  giveUpFormer();
  await openLink(RETURN);
  await passTime(2000);
  await app.expectRoute('InputPwdAndVerify', { securityToken: 'newpay-7' });
});
