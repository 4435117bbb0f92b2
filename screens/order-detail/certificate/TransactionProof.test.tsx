import { screen } from '@testing-library/react-native';
import { CERTIFICATE_PURPOSE, certificateApi } from '#/core/api/order/certificate';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { dataOrNull } from '#/core/request/outcome';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { certificatePicture } from './certificatePicture';

const open = () =>
  renderApp({ account: 'buyer', route: 'TransactionProof', params: { orderId: ORDERS.completed } });

test('only a true answer leads to the picture, and a late "not applied" does not undo it', async () => {
  const release = sandbox.hold(certificateApi.isApplied);
  sandbox.override(certificateApi.apply, { data: false, times: 1 });
  const app = await open();
  expect(button('下一步')).toBeDisabled();
  fill('支付密码', '258369');
  await press('下一步');
  await press('下一步');
  release();
  await settle();

  await press('下载交易证明');
  await app.expectRoute('ImageGalleryView', {
    token: expect.stringMatching(/^Bearer (?!null)/),
    imageDatas: [
      { url: `https://order.velmora.test/Api/Order/NewDownloadCercificateImg?orderId=${ORDERS.completed}` },
    ],
  });
});

test('the picture comes with a token that the service accepts, whether there was none or an old one', async () => {
  await sandbox.signIn('buyer');
  const findBearer = async () => dataOrNull(await certificatePicture(ORDERS.completed, 'webPage'))?.bearer;
  const bearer = await findBearer();
  expect(bearer).toMatch(/^Bearer order-/);

  sandbox.act('expire-child-tokens', { account: 'buyer' });
  const renewed = await findBearer();
  expect(renewed).toMatch(/^Bearer order-/);
  expect(renewed).not.toBe(bearer);
});

test('a password typed early does not show up as a code, and an early resend resumes the wait', async () => {
  jest.useFakeTimers();
  sandbox.act('set-verify-way', { account: 'buyer', way: VerifyWay.Phone });
  const release = sandbox.hold(verifyConfigurationApi.getDefault);
  await open();
  fill('支付密码', '258369');
  release();
  await settle();
  expect(screen.getByLabelText('手机验证码')).toHaveDisplayValue('');
  fill('手机验证码', '123 4567');
  expect(screen.getByLabelText('手机验证码')).toHaveDisplayValue('123456');
  expect(screen.getByText(/^手机验证码 \d{3}\*{4}\d{4}$/)).toBeOnTheScreen();

  sandbox.world.inbox.send({ to: sandbox.world.users.named('buyer').phone, purpose: CERTIFICATE_PURPOSE });
  await passTime(20_000);
  await press('发送验证码');
  await passTime(1000);
  expect(screen.getByText('验证码发送过于频繁，请稍后再试')).toBeOnTheScreen();
  expect(button(/^3\ds后重新获取$/)).toBeDisabled();
  await passTime(39_000);
  expect(button('发送验证码')).toBeEnabled();
});
