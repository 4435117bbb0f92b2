import { screen } from '@testing-library/react-native';
import { certificateApi } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { realNameApi } from '#/core/api/newuser/realName';
import { appEvents } from '#/core/events/appEvents';
import { EQUIPMENT_MERCHANT, TOP_UP_MERCHANT } from '#/sandbox/world/merchants/kinds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { settle } from '#/testing/time';

const open = (account: string) => renderApp({ account, route: 'MerchantApplication' });

test('each kind leads to its own screen, past one that shows another kind', async () => {
  const app = await open('seller');
  await press(/^装备商家/);
  await app.expectRoute('MerchantExit', { merchantTypes: EQUIPMENT_MERCHANT });
  await app.navigate('MerchantApplication');

  await press(/^充值商家/);
  await app.expectRoute('ApplyMechant', { merchantType: TOP_UP_MERCHANT, name: '充值商家' });
  await app.navigate('MerchantApplication');
  await press(/^商城商家/);
  await app.expectRoute('ApplyMechant', { merchantType: MerchantType.Mall, name: '商城商家' });
});

test('an applicant who could not apply any more still gets to their application', async () => {
  sandbox.override(certificateApi.deposit, { code: 4005, message: '暂不符合条件' });
  const app = await open('seller');
  await press(/^充值商家/);
  await app.expectRoute('ApplyMechant', { merchantType: TOP_UP_MERCHANT });
});

test.each([
  ['unverified', 'RealNameChooseWay'],
  ['waiting', 'RealNameCompleted'],
] as const)('the user "%s" is sent to %s', async (account, route) => {
  const app = await open(account);
  await press(/^收货商家/);
  await app.expectRoute(route);
  expect(sandbox.calls(certificateApi.deposit)).toEqual([]);
});

test.each([
  [{ IsCertificate: 1, State: '复核中' }, 'RealNameChooseWay'],
  [{ IsCertificate: 0, State: '等待审核' }, 'RealNameCompleted'],
] as const)('the real-name answer %j leads to %s', async (data, route) => {
  sandbox.override(realNameApi.certificateStatus, { data });
  const app = await open('buyer');
  await press(/^收货商家/);
  await app.expectRoute(route);
});

test('a user who may not apply reads why, and can ask customer service', async () => {
  const app = await open('frozen');
  await press(/^商城商家/);
  expectTexts('1. 您的卖家信用暂不符合入驻条件\n2. 您的卖家成交率过低');
  await choose('link', '联系客服');
  await app.expectRoute('RobotChat');
});

test('a user of no kind can ask again for those that they may apply for', async () => {
  sandbox.override(certificateApi.open, { code: 1, message: '系统繁忙', times: 1 });
  await open('buyer');
  await press('重新加载');
  expectTexts('可申请商家');
});

test('the lists follow what happens above them, and a failed one stays', async () => {
  await open('seller');
  expectTexts('等待审核');
  sandbox.act('approve-merchant');
  sandbox.override(certificateApi.open, { code: 1, message: '系统繁忙' });
  appEvents.emit('MerchantApplication');
  await settle();
  expect(screen.queryByText('等待审核')).toBeNull();
  expectTexts('正在营业', '商城商家');
});
