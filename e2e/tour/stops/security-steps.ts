/*
 * Lists the tour's stops for changing or binding a phone or email, covering the choice of a check,
 * the check itself, the new value and the success page. The shared parameter sets carry the title
 * and operation, and a page that needs a masked contact adds it as remark.
 */
import type { Stop } from '#/e2e/tour/stop';
import { pressing } from '#/e2e/tour/stop';

const phone = { title: '手机换绑', operateType: 'Change', verifyWay: 'ByPhone' } as const;
const email = { title: '邮箱绑定', businessType: 'Email', operateType: 'Set', verifyWay: 'ByPhone' } as const;

export const stops: Stop[] = [
  {
    route: 'ChooseIdentityVerifyWithPhone',
    account: 'buyer',
    params: { title: '手机换绑' },
    shows: '138****0001',
  },
  {
    route: 'IdentityVerifyWithPhone',
    account: 'buyer',
    params: { ...phone, remark: '138****0001' },
    steps: pressing('发送验证码'),
    shows: /s后重新获取/,
  },
  { route: 'InputNewPhoneAndVerify', account: 'buyer', params: phone },
  {
    route: 'InputNewPhoneAndVerify',
    variant: 'image-code',
    account: 'buyer',
    params: phone,
    // Asks the sandbox for picture captchas, without which the field filled in the steps need not
    // appear.
    before: (app) => app.act('set-captchas', { kind: 'image code' }),
    // Requesting the code brings up the picture check, which is then given a wrong answer. Waiting
    // for the error image ends the steps once the rejection is visible.
    async steps(app) {
      await app.field('新手机号码').fill('13911112222');
      await app.button('发送验证码').click();
      await app.field('图形验证码').fill('0000');
      await app.role('img', '验证码错误').waitFor();
    },
  },
  {
    route: 'ChooseIdentityVerifyWithEmail',
    account: 'buyer',
    params: { title: '邮箱换绑' },
    shows: '邮箱验证码',
  },
  {
    route: 'IdentityVerifyWithEmail',
    account: 'email-only',
    params: {
      title: '手机绑定',
      businessType: 'Phone',
      operateType: 'Set',
      verifyWay: 'ByEmail',
      remark: 'sh****@mail.velmora.test',
    },
    shows: '您的真实姓名',
  },
  { route: 'InputEmailAndVerify', account: 'unverified', params: email },
  {
    route: 'BindingSuccess',
    account: 'buyer',
    params: { title: '手机换绑', businessType: 'Phone', operateType: 'Change', bindingId: '139****2222' },
  },
  {
    route: 'BindingSuccess',
    variant: 'login-password',
    account: 'buyer',
    params: { title: '修改登录密码', businessType: 'LoginPwd', operateType: 'Change' },
    shows: '重新登录',
  },
];
