/*
 * Lists the tour's stops for changing the payment and login passwords, from choosing a check to
 * entering the new password.
 */
import type { Stop } from '#/e2e/tour/stop';

/**
 * Holds the parameters for one kind of change, so the title and business type stay in step across
 * pages.
 */
const pay = { title: '修改支付密码', businessType: 'PayPwd', operateType: 'Change' } as const;
const login = { title: '修改登录密码', businessType: 'LoginPwd', operateType: 'Change' } as const;

export const stops: Stop[] = [
  {
    route: 'ChooseIdentityVerifyWithPwd',
    account: 'buyer',
    params: { title: login.title, businessType: 'LoginPwd' },
    shows: '138****0001',
  },
  {
    route: 'ChooseIdentityVerifyWithPwd',
    variant: 'face',
    account: 'guarded',
    params: { title: pay.title, businessType: 'PayPwd' },
    shows: '支付宝人脸认证',
  },
  {
    route: 'IdentityVerifyWithPwd',
    account: 'email-only',
    params: { ...login, verifyWay: 'ByEmail', remark: 'sh****@mail.velmora.test' },
    shows: '身份证号码',
  },
  {
    route: 'InputPwdAndVerify',
    account: 'buyer',
    params: { ...pay, verifyWay: 'ByPhone' },
    // Both fields get the same value, and nothing is submitted.
    async steps(app) {
      await app.field('新支付密码').fill('velmora 888');
      await app.field('确认新密码').fill('velmora 888');
    },
    shows: '密码强度',
  },
];
