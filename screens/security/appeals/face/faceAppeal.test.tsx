import { fireEvent, screen } from '@testing-library/react-native';
import { NEW_PHONE_PURPOSE } from '#/core/api/exception/appeals';
import { faceAppealApi } from '#/core/api/exception/faceAppeal';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { captchaPageUrl } from '#/core/constants/settings';
import { NO_NETWORK } from '#/core/request/failures';
import { openLink } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

const ENTRIES = {
  Velmora用户名: 'linxiaoyu',
  实名姓名: '林晓宇',
  身份证号码: '110105199506120039',
  手机换绑原因: '原号码已经停用',
};

async function open(entries: Partial<typeof ENTRIES> = {}) {
  const app = await renderApp({ route: 'PhoneAppealNew' });
  for (const [label, text] of Object.entries({ ...ENTRIES, ...entries })) fill(label, text);
  return app;
}

async function answerCaptcha(posted: object) {
  const page = screen.getByTestId('web-view');
  fireEvent(page, 'message', { nativeEvent: { data: JSON.stringify(posted), url: captchaPageUrl } });
  await settle();
}

beforeEach(() => jest.useFakeTimers());

test.each([
  [{ Velmora用户名: 'lin' }, '用户名错误'],
  [{ 实名姓名: '林2' }, '姓名格式错误'],
  [{ 身份证号码: '12345' }, '请正确输入您的身份证号'],
])('%j is not sent', async (entries, complaint) => {
  await open(entries);
  await press('支付宝人脸验证');
  expect(shownToasts()).toEqual([complaint]);
  expect(sandbox.calls(faceAppealApi.captcha)).toEqual([]);
});

test('the appeal waits for its captcha, and the passed face check for the new phone', async () => {
  const app = await open();
  fireEvent(screen.getByLabelText('手机换绑原因'), 'focus');
  await press('清除');
  expect(button('支付宝人脸验证')).toBeDisabled();
  fill('手机换绑原因', '停用');
  await press('支付宝人脸验证');
  await answerCaptcha({ ret: 2 });
  expect(sandbox.calls(faceAppealApi.file)).toEqual([]);

  await passTime(1000);
  await press('支付宝人脸验证');
  const { ticket, randstr } = sandbox.world.captchas.issue();
  await answerCaptcha({ ticket, randstr });
  const page = screen.getByTestId('web-view', { includeHiddenElements: true });
  const { searchParams } = new URL(page.props.source.uri);
  const buyer = sandbox.world.users.named('buyer');
  sandbox.world.faceChecks.pass(buyer, searchParams.get('from') ?? '', 0);
  await openLink(searchParams.get('returnUrl') ?? '');
  await passTime(2000);
  await app.expectRoute('ModifyBindMobileIputNum');
  expect(app.routeNames()).not.toContain('PhoneAppealNew');

  fill('新手机号码', '1391111222');
  fill('手机验证码', '12345');
  await press('提交');
  fill('手机验证码', '123456');
  await passTime(1000);
  await press('提交');
  expect(shownToasts()).toEqual(['验证码格式错误', '手机号格式错误']);
  expect(sandbox.calls(faceAppealApi.changePhone)).toEqual([]);
});

test('another press goes on with the appeal that is filed, until its face check has failed', async () => {
  await open();
  await press('支付宝人脸验证');
  await answerCaptcha(sandbox.world.captchas.issue());
  await passTime(1000);
  await press('支付宝人脸验证');
  expect(sandbox.calls(faceCheckApi.startAppeal)).toHaveLength(2);
  expect(sandbox.calls(faceAppealApi.captcha)).toHaveLength(1);

  const ApplyId = String(sandbox.calls(faceCheckApi.startAppeal)[0]?.query.ApplyId);
  sandbox.world.faceChecks.fail(sandbox.world.users.named('buyer'), ApplyId);
  await passTime(1000);
  await press('支付宝人脸验证');
  expect(sandbox.calls(faceAppealApi.captcha)).toHaveLength(2);
});

test('a face check whose result the app has missed leads on at the next press', async () => {
  const app = await open();
  await press('支付宝人脸验证');
  await answerCaptcha(sandbox.world.captchas.issue());
  const ApplyId = String(sandbox.calls(faceCheckApi.startAppeal)[0]?.query.ApplyId);
  sandbox.world.faceChecks.pass(sandbox.world.users.named('buyer'), ApplyId, 0);
  await passTime(1000);
  await press('支付宝人脸验证');
  await passTime(2000);
  await app.expectRoute('ModifyBindMobileIputNum');
});

test('after a lost answer, the user reads that the phone may have been changed', async () => {
  const { faceAppeals, faceChecks, inbox, users } = sandbox.world;
  const buyer = users.named('buyer');
  const id = String(
    faceAppeals.file({ UserName: buyer.phone, RealName: buyer.realName, IdNumber: buyer.idNumber }),
  );
  faceChecks.pass(buyer, id, 0);
  await renderApp({ route: 'ModifyBindMobileIputNum', params: { token: faceChecks.queryToken(buyer, id) } });
  fill('新手机号码', '13911112222');
  fill('手机验证码', inbox.send({ to: '13911112222', purpose: NEW_PHONE_PURPOSE }).code);
  sandbox.override(faceAppealApi.changePhone, { loseAnswer: true, times: 1 });
  await press('提交');
  await passTime(1000);
  await press('提交');
  expect(buyer.phone).toBe('13911112222');
  expect(shownToasts()).toEqual([NO_NETWORK, '可能已经换绑成功，请用新手机号登录']);
});
