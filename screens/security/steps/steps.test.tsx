import { act, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { faceNeedApi } from '#/core/api/securityverify/faceNeed';
import { verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { BINDING_PURPOSES, BindingRefusal, bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import { bindingsApi } from '#/core/api/thirdbind/bindings';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { appEvents } from '#/core/events/appEvents';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { listenTo } from '#/testing/events';
import { openLink, pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const NEW_PHONE = '13911112222';

beforeEach(() => {
  jest.useFakeTimers();
  sandbox.world.captchas.needed.sms = false;
});

const lastCode = () => sandbox.world.inbox.all().at(-1)?.code ?? '';

/** Presses "下一步" again once it takes a press. */
async function next() {
  await passTime(1500);
  await press('下一步');
}

async function enterNewPhone(phone = NEW_PHONE) {
  fill('新手机号码', phone);
  await press('发送验证码');
  fill('手机验证码', lastCode());
  await next();
}

const provenPhone = () => ({
  title: '手机换绑',
  operateType: 'Change' as const,
  verifyWay: 'ByPhone' as const,
  token: sandbox.world.stepProofs.give(sandbox.world.users.named('buyer'), 'new phone'),
});

test('a code to the bound phone opens the way to a new one', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  const changed = listenTo('UserInfoChanged');
  await app.navigate('ChooseIdentityVerifyWithPhone', { title: '手机换绑' });
  await press(/验证原手机/);
  await press('发送验证码');
  fill('手机验证码', '12345');
  expect(button('下一步')).toBeDisabled();
  fill('手机验证码', lastCode());
  await next();

  await app.expectRoute('InputNewPhoneAndVerify', { operateType: 'Change', verifyWay: 'ByPhone' });
  await enterNewPhone();
  await app.expectRoute('BindingSuccess', { businessType: 'Phone', bindingId: '139****2222' });
  expectTexts('您已成功换绑手机', '您绑定的手机号码是：139****2222');
  expect(app.routeNames()).not.toContain('InputNewPhoneAndVerify');
  expect(changed).toHaveBeenCalledTimes(1);
  const [{ query } = { query: {} }] = sandbox.calls(bindingStepsApi.bindNewPhone);
  expect(query).toMatchObject({ VerifyType: '1', ClientId: expect.stringContaining(Platform.OS) });
  expect(query).not.toHaveProperty('SecurityToken');

  if (Platform.OS === 'android') await pressBackKey();
  else await press('返回');
  expect(app.routeNames()).toEqual(['Tabbar', 'UserBaseInfo']);
});

test('a refusal of the phone is explained, and keeps what was entered', async () => {
  const app = await renderApp({ account: 'buyer', route: 'InputNewPhoneAndVerify', params: provenPhone() });
  await enterNewPhone('13800000002');
  expectTexts('该手机已绑定其他velmora账号！');
  expect(screen.getByLabelText('新手机号码')).toHaveDisplayValue('13800000002');

  await sandbox.act('expire-step-proofs', { account: 'buyer' });
  fill('新手机号码', '23911112222');
  await next();
  expectTexts('手机号码格式错误');
  fill('新手机号码', NEW_PHONE);
  await next();
  expectTexts('身份验证失效！需要重新验证');
  await press('返回');
  expect(app.routeNames()).toEqual(['Tabbar']);
});

test.each([undefined, BindingRefusal.AlreadyBound, BindingRefusal.SomebodyElses])(
  'a phone may have been bound although no answer came, and the next is %p',
  async (code) => {
    await renderApp({ account: 'buyer', route: 'InputNewPhoneAndVerify', params: provenPhone() });
    const changed = listenTo('UserInfoChanged');
    sandbox.override(bindingStepsApi.bindNewPhone, { loseAnswer: true, times: 1 });
    await enterNewPhone();
    expect(sandbox.world.users.named('buyer').phone).toBe(NEW_PHONE);
    expect(changed).toHaveBeenCalledTimes(1);
    if (code) sandbox.override(bindingStepsApi.bindNewPhone, { code, message: '已绑定' });
    await next();
    expectTexts('可能已经绑定成功，请返回查看');
  },
);

test('after a lost answer for one phone, a refusal of another is still explained', async () => {
  await renderApp({ account: 'buyer', route: 'InputNewPhoneAndVerify', params: provenPhone() });
  sandbox.override(bindingStepsApi.bindNewPhone, { drop: true, times: 1 });
  await enterNewPhone();
  fill('新手机号码', '13911113333');
  sandbox.override(bindingStepsApi.bindNewPhone, { code: BindingRefusal.SomebodyElses, message: '已绑定' });
  await next();
  expectTexts('该手机已绑定其他velmora账号！');
});

test('a phone that is bound after the app has stopped waiting shows when the user goes back', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  await app.navigate('InputNewPhoneAndVerify', provenPhone());
  sandbox.override(bindingStepsApi.bindNewPhone, { drop: true, times: 1 });
  await enterNewPhone();
  sandbox.world.users.named('buyer').phone = NEW_PHONE;
  await sandbox.act('expire-step-proofs', { account: 'buyer' });
  await next();
  expectTexts('可能已经绑定成功，请返回查看');
  await press('返回');
  expectTexts('139****2222');
});

test('an answer that comes after the user has left opens nothing', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  await app.navigate('IdentityVerifyWithPhone', { operateType: 'Change', verifyWay: 'ByPhone' });
  await press('发送验证码');
  fill('手机验证码', lastCode());
  const release = sandbox.hold(bindingStepsApi.proveForNewPhone);
  await next();
  await press('返回');
  release();
  await passTime(500);
  expect(app.routeNames()).toEqual(['Tabbar', 'UserBaseInfo']);
});

test('a phone that is bound after the user has moved on leaves no filled step behind', async () => {
  const app = await renderApp({ account: 'buyer', route: 'InputNewPhoneAndVerify', params: provenPhone() });
  const release = sandbox.hold(bindingStepsApi.bindNewPhone);
  await enterNewPhone();
  await app.navigate('CdkExchange');
  release();
  await passTime(500);
  expectTexts('您已成功换绑手机');
  expect(app.routeNames()).toEqual(['Tabbar', 'CdkExchange']);
});

test('a user who binds a first phone during an order is not prompted to, and goes back to the order', async () => {
  const order = { shopNumber: GOODS.account, goodsVersion: 1 };
  const app = await renderApp({ account: 'unbound', route: 'OrdinaryOrderSure', params: order });
  await app.navigate('InputNewPhoneAndVerify', { operateType: 'Set', verifyWay: 'ByEmail' });
  act(() => appEvents.emit('UserInfoChanged'));
  await settle();
  expect(screen.queryByText('您还没有绑定手机')).toBeNull();
  await press('返回');
  expect(app.routeNames()).toEqual(['Tabbar', 'OrdinaryOrderSure']);
});

test('where a face check is due it is the only way, and asks for its token again if it must', async () => {
  sandbox.override(faceNeedApi.ask, { drop: true, times: 1 });
  const app = await renderApp({
    account: 'guarded',
    route: 'ChooseIdentityVerifyWithPhone',
    params: { title: '手机换绑' },
  });
  expect(screen.queryByText('验证原手机')).toBeNull();
  await press(/支付宝人脸认证/);
  const [start] = sandbox.calls(faceCheckApi.startStep);
  const from = String(start?.query.from);
  expect(from).toMatch(/^thirdbind-\w+$/);

  const { faceChecks, users } = sandbox.world;
  faceChecks.pass(users.named('guarded'), from, 0);
  await openLink(String(start?.query.returnUrl));
  await passTime(2000);
  await app.expectRoute('InputNewPhoneAndVerify', { title: '手机换绑', verifyWay: 'ZhiMa' });
  sandbox.override(bindingStepsApi.bindNewPhone, { data: { BindingId: null } });
  await enterNewPhone();
  await app.expectRoute('BindingSuccess');
  expectTexts('您绑定的手机号码是：');
  const [bound] = sandbox.calls(bindingStepsApi.bindNewPhone);
  expect(bound?.query).toMatchObject({ VerifyType: '2', SecurityToken: from.split('-')[1] });
});

test.each([
  { late: bindingsApi.isBound, shown: 'a@velmora.test' },
  { late: verifyWaysApi.list, shown: 'b@velmora.test' },
])('of two answers that tell the bound e-mail, the later one counts: $shown', async ({ late, shown }) => {
  sandbox.override(bindingsApi.isBound, { data: { IsBinding: true, BindingID: 'a@velmora.test' } });
  sandbox.override(verifyWaysApi.list, { data: [{ Way: SendWay.Email, Remark: 'b@velmora.test' }] });
  const release = sandbox.hold(late);
  await renderApp({ account: 'buyer', route: 'ChooseIdentityVerifyWithEmail' });
  act(release);
  await settle();
  expectTexts(shown);
});

test('the ways to prove who one is do not move once they show', async () => {
  const release = sandbox.hold(bindingsApi.isBound);
  await renderApp({ account: 'buyer', route: 'ChooseIdentityVerifyWithPhone' });
  expect(screen.queryByText('支付宝人脸认证')).toBeNull();
  act(release);
  await settle();
  expectTexts('验证原手机', '支付宝人脸认证');
});

test('a face check can be taken although the service gives it no token', async () => {
  sandbox.override(faceNeedApi.ask, { data: { IsNeedCert: false } });
  await renderApp({ account: 'buyer', route: 'ChooseIdentityVerifyWithPhone' });
  await press(/支付宝人脸认证/);
  expect(sandbox.calls(faceCheckApi.startStep)).toMatchObject([{ query: { from: 'thirdbind-' } }]);
});

test('a first e-mail is bound by a code to the phone', async () => {
  const app = await renderApp({
    account: 'unverified',
    route: 'ChooseIdentityVerifyWithEmail',
    params: { title: '邮箱绑定' },
  });
  expect(screen.queryByText('邮箱验证码')).toBeNull();
  await press(/手机验证码/);
  await press('发送验证码');
  expect(sandbox.world.inbox.all()).toMatchObject([{ purpose: BINDING_PURPOSES.Email.Set, way: 'sms' }]);
  fill('手机验证码', lastCode());
  await next();

  fill('邮箱地址', 'linxiaoyu@mail.velmora.test');
  await press('发送验证码');
  fill('邮箱验证码', lastCode());
  await next();
  expectTexts('该邮箱已绑定其他Velmora账号！');
  fill('邮箱地址', 'heyuchen@mail.velmora.test');
  await passTime(60_000);
  await press('发送验证码');
  fill('邮箱验证码', lastCode());
  await next();
  await app.expectRoute('BindingSuccess', { operateType: 'Set', bindingId: 'he****@mail.velmora.test' });
});

test('from a changed login password, nothing leads back to the account page of the ended session', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  await app.navigate('BindingSuccess', { businessType: 'LoginPwd', operateType: 'Change' });
  await passTime(500);
  if (Platform.OS === 'android') await pressBackKey();
  else {
    await press('重新登录');
    await passTime(500);
    await press('关闭');
  }
  expect(app.routeNames()).toEqual(['Tabbar']);
});

test('a user who cancels the login after a changed password goes back to the order that they had begun', async () => {
  const order = { shopNumber: GOODS.account, goodsVersion: 1 };
  const app = await renderApp({ account: 'buyer', route: 'OrdinaryOrderSure', params: order });
  await app.navigate('UserBaseInfo');
  await app.navigate('BindingSuccess', { businessType: 'LoginPwd', operateType: 'Change' });
  await passTime(500);
  await press('重新登录');
  await passTime(500);
  await press('关闭');
  expect(app.routeNames()).toEqual(['Tabbar', 'OrdinaryOrderSure']);
});

test('a user who cancels the login that a filled form asked for keeps the form', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  await app.navigate('ModifyRealNameAppeals');
  fill('修改实名原因', '更正');
  await app.navigate('Login');
  await press('关闭');
  expect(app.routeNames()).toEqual(['Tabbar', 'ModifyRealNameAppeals']);
});

test('a changed login password ends the session, and the next login leads back to the centre', async () => {
  const app = await renderApp({ account: 'buyer', route: 'UserBaseInfo' });
  const release = sandbox.hold('/api/login/SignoutByRefreshToken');
  await app.navigate('BindingSuccess', { businessType: 'LoginPwd', operateType: 'Change' });
  expect(screen.queryByRole('button', { name: '返回' })).toBeNull();
  expect(button('重新登录')).toBeDisabled();
  release();
  await passTime(500);
  const cancelled = listenTo('UserCancelLoginNoti');
  await press('重新登录');
  await passTime(500);
  await app.expectRoute('Login');

  fill('账号', 'linxiaoyu');
  fill('登录密码', 'velmora123');
  await choose('checkbox', '我已阅读并同意');
  await press('登录');
  await app.expectRoute('UserBaseInfo');
  expect(app.routeNames()).toEqual(['Tabbar', 'UserBaseInfo']);
  expect(cancelled).not.toHaveBeenCalled();
});
