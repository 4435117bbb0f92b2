import { act, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { certificateApi, MerchantCertStatus } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { payResultApi } from '#/core/api/newpay/payResult';
import { RealNameState } from '#/core/api/newuser/codes';
import { realNameApi } from '#/core/api/newuser/realName';
import { userContactApi } from '#/core/api/newuser/userContact';
import { uploadApi } from '#/core/api/upload/upload';
import { appEvents } from '#/core/events/appEvents';
import { endFlowAt, goBack, pushScreen } from '#/core/navigation/navigate';
import { ACCOUNT_MERCHANT, TOP_UP_MERCHANT } from '#/sandbox/world/merchants/kinds';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const RECEIVING = { merchantType: MerchantType.Receiving, name: '收货商家' };

const open = (params: { merchantType: string | number; name?: string }, account = 'buyer') =>
  renderApp({ account, route: 'ApplyMechant', params });

async function fillIn() {
  fill('商家名称', '星河收货');
  fill('联系QQ', '12345678');
  fill('商家简介', '专业收货五年，秒付款。');
  await choose('checkbox', '我已阅读并同意');
}

async function pay() {
  appEvents.emit('PayOrderCharged', 'P1');
  await settle();
}

test('a receiving merchant pays for the application from the form', async () => {
  const app = await open(RECEIVING);
  expectTexts('收货商家', '300.00元');
  expect(button('支付保证金')).toBeDisabled();
  await fillIn();
  await press('支付保证金', 2);

  await app.expectRoute('CashDesk', { isFinish: true, title: '' });
  expect(sandbox.calls(certificateApi.apply)).toMatchObject([
    { body: { contacts: '林晓宇', merchantType: 8, deposit: '300.00', logoImgUrl: '', ranges: [] } },
  ]);
});

test('a press that waits for the logo does not send a form that has become invalid meanwhile', async () => {
  await open(RECEIVING);
  await fillIn();
  const release = sandbox.hold(uploadApi.uploadFile);
  await press('上传LOGO');
  if (Platform.OS === 'ios') await press('从相册选择');
  await press('支付保证金');
  fill('商家简介', '太短');
  release();
  await settle();
  expect(sandbox.calls(certificateApi.apply)).toEqual([]);

  fill('商家简介', '专业收货六年，秒付款。');
  await press('支付保证金');
  expect(sandbox.calls(certificateApi.apply)).toMatchObject([
    { body: { description: '专业收货六年，秒付款。', logoImgUrl: expect.stringContaining('//') } },
  ]);
});

test('a logo that is uploading is a draft, which no other flow closes', async () => {
  const app = await open(RECEIVING);
  sandbox.hold(uploadApi.uploadFile);
  await press('上传LOGO');
  if (Platform.OS === 'ios') await press('从相册选择');
  act(() => {
    pushScreen('CdkExchange');
    endFlowAt('Mine');
  });
  await app.expectRoute('ApplyMechant');
});

test('the arrow and the back key lead from the categories back to the filled form', async () => {
  await open({ merchantType: MerchantType.Mall });
  await fillIn();
  await press('下一步');
  expectTexts('添加经营类目(0/30) ');
  await press('返回');
  expect(screen.getByLabelText('商家名称')).toHaveDisplayValue('星河收货');
  if (Platform.OS !== 'android') return;
  await press('下一步');
  await pressBackKey();
  expect(screen.getByLabelText('商家名称')).toHaveDisplayValue('星河收货');
});

test.each([
  ['a form that has been begun', RECEIVING, '星河', ['Tabbar', 'ApplyMechant']],
  ['no form that is untouched', RECEIVING, undefined, ['Tabbar']],
  ['no application that has been made', { merchantType: ACCOUNT_MERCHANT }, undefined, ['Tabbar']],
])('a flow that ends at a tab leaves %s', async (_what, params, name, left) => {
  const app = await open(params, 'seller');
  if (name) fill('商家名称', name);
  act(() => pushScreen('CdkExchange'));
  act(() => endFlowAt('Mine'));
  expect(app.routeNames()).toEqual(left);
});

test('a deposit that failed to load is loaded again by whatever needs it', async () => {
  sandbox.override(certificateApi.deposit, { drop: true, times: 2 });
  const app = await open(RECEIVING);
  await fillIn();
  await press('支付保证金');
  expect(sandbox.calls(certificateApi.apply)).toEqual([]);
  await choose('link', '《商家服务协议》');
  await app.expectRoute('webView', { title: '商家服务协议' });
  await press('返回');
  expectTexts('300.00元');
});

test('going back from the categories during their submission opens no cashier', async () => {
  jest.useFakeTimers();
  const app = await open({ merchantType: MerchantType.Mall });
  await fillIn();
  await press('下一步');
  await press('添加经营类目(0/30) ');
  for (const option of ['网络游戏', '荒野方舟纪', '游戏币']) {
    await choose('radio', option);
    await passTime(1000);
  }
  await press('确定');
  const release = sandbox.hold(certificateApi.apply);
  await press('提交');
  await press('返回');
  release();
  await settle();
  await app.expectRoute('ApplyMechant');
  expectTexts('下一步');
});

test('what is typed while the contact loads stays', async () => {
  const release = sandbox.hold(userContactApi.get);
  await open(RECEIVING);
  fill('联系电话', '13900000000');
  release();
  await settle();
  expect(screen.getByLabelText('联系电话')).toHaveDisplayValue('13900000000');
});

test('an application made elsewhere meanwhile shows in place of the form', async () => {
  await open(RECEIVING);
  await fillIn();
  sandbox.override(certificateApi.apply, { code: 8111, message: '重复申请' });
  sandbox.override(certificateApi.state, { data: { Status: MerchantCertStatus.Waiting } });
  await press('支付保证金');
  expectTexts('第三步，资格审核', '申请已提交，请等待审核！');
  expect(screen.queryByText('重复申请')).toBeNull();
});

test('a paid application hands over to its centre, and leads nowhere once it is covered', async () => {
  const app = await open({ merchantType: String(MerchantType.Mall) }, 'merchant');
  await app.expectRoute('MerchantManagerCenter', { merchantType: '6' });
  await app.navigate('MerchantFlowPacket');
  await pay();
  expect(app.routeNames().at(-1)).toBe('MerchantFlowPacket');
});

test('a merchant whose deposit has become too low is led to the centre, where it can be paid', async () => {
  sandbox.override(certificateApi.state, { data: { Status: MerchantCertStatus.Suspended } });
  const app = await open(RECEIVING, 'merchant');
  await app.expectRoute('MerchantManagerCenter', { merchantType: MerchantType.Receiving });
});

test('a status that the app does not know leaves the form open, and leads to no centre', async () => {
  sandbox.override(certificateApi.state, { data: { Status: 11 as MerchantCertStatus } });
  const app = await open(RECEIVING);
  expectTexts('第一步，填写资料', '300.00元');
  await app.expectRoute('ApplyMechant');
});

test('once a mall merchant has paid, the arrow no longer leads from the categories to the form', async () => {
  const app = await open({ merchantType: MerchantType.Mall });
  await fillIn();
  await press('下一步');
  sandbox.override(certificateApi.state, { data: { Status: MerchantCertStatus.Waiting } });
  await pay();
  expectTexts('申请已提交，请等待审核！');
  await press('返回');
  await app.expectRoute('Home');
});

test('a user who leaves the cashier comes back to the filled form, but not once the deposit has been paid outside', async () => {
  const app = await open(RECEIVING);
  await fillIn();
  await press('支付保证金', 2);
  sandbox.override(realNameApi.certificateStatus, { code: 1, message: '系统繁忙', times: 1 });
  goBack();
  await settle();
  expect(screen.getByLabelText('商家名称')).toHaveDisplayValue('星河收货');

  await press('支付保证金', 2);
  const payOrder = sandbox.world.payments.all().at(-1);
  if (payOrder) sandbox.world.payments.settle(payOrder, 0);
  goBack();
  await settle();
  await app.expectRoute('MerchantManagerCenter', { merchantType: MerchantType.Receiving });
});

test('a corrected application is sent as it is after the check that the former one is unpaid', async () => {
  await open(RECEIVING);
  await fillIn();
  await press('支付保证金', 2);
  goBack();
  await settle();
  fill('商家名称', '星河');
  const release = sandbox.hold(payResultApi.state);
  await press('支付保证金');
  fill('商家名称', '星河商行');
  release();
  await settle();
  expect(sandbox.calls(certificateApi.apply).at(-1)).toMatchObject({ body: { merchantName: '星河商行' } });
});

test('an approved application links to customer service, as the service has no endpoint for its payment', async () => {
  sandbox.override(certificateApi.state, { data: { Status: MerchantCertStatus.Approved } });
  const app = await open(RECEIVING);
  expectTexts('恭喜您，您已通过商家审核！', '诚信保证金');
  expect(screen.queryByText('立即支付')).toBeNull();
  await choose('link', '联系客服');
  await app.expectRoute('RobotChat');
});

test('a failed check of the real name closes the screen, even with no kinds page beneath', async () => {
  sandbox.override(realNameApi.certificateStatus, { code: 1, message: '系统繁忙' });
  const app = await open(RECEIVING);
  await app.expectRoute('Home');
  expect(screen.queryByText('系统繁忙')).toBeNull();
});

test('applying again after a refusal opens the form with the known contact data', async () => {
  await open({ merchantType: TOP_UP_MERCHANT }, 'seller');
  expectTexts('失败原因：店铺简介过于简单，请补充经营范围与经验。');
  await press('重新申请');
  expectTexts('第一步，填写资料', '200.00元');
  expect(screen.getByLabelText('联系人')).toHaveDisplayValue('陈嘉宁');
});

test('a deposit that has been paid after its cashier was left is not asked for again', async () => {
  const app = await open(RECEIVING);
  await fillIn();
  await press('支付保证金', 2);
  const { payments } = sandbox.world;
  for (const payOrder of payments.all()) payments.settle(payOrder, 0);
  appEvents.emit('PayOrderCharged', 'another');
  await settle();
  goBack();
  await app.expectRoute('Home');
});

test('a withdrawn application leads back to the kinds of merchant, also when the answer is lost', async () => {
  const app = await renderApp({ account: 'seller', route: 'MerchantApplication' });
  await app.navigate('ApplyMechant', { merchantType: ACCOUNT_MERCHANT });
  sandbox.override(certificateApi.cancelApply, { loseAnswer: true, times: 1 });
  await press('撤销申请');
  await press('确定');
  await app.expectRoute('MerchantApplication');
  expectTexts('账号商家');
  expect(screen.queryByText('等待审核')).toBeNull();
});

test('an answer that comes after the user has left the screen opens nothing', async () => {
  const app = await renderApp({ account: 'seller', route: 'MerchantApplication' });
  await app.navigate('ApplyMechant', { merchantType: ACCOUNT_MERCHANT });
  const release = sandbox.hold(certificateApi.cancelApply);
  await press('撤销申请');
  await press('确定');
  await press('返回');
  await press(/^商城商家/);
  release();
  await settle();
  await app.expectRoute('ApplyMechant', { merchantType: MerchantType.Mall });
});

test('a user who returns from proving their name finds the deposit', async () => {
  const app = await open(RECEIVING, 'unverified');
  await app.expectRoute('RealNameChooseWay');
  sandbox.world.users.named('unverified').realNameState = RealNameState.Verified;
  appEvents.emit('UserInfoChanged');
  await press('返回');
  expectTexts('300.00元');
});
