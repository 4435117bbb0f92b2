import { BoundWay, CodePurpose } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { OneKeyTask } from '#/core/navigation/params/login';
import type { App } from '#/e2e/support/app';
import { agree, logInByPassword, solveCaptcha } from '#/e2e/support/login';
import type { Stop } from '#/e2e/tour/stop';
import { packetsOnOffer } from '#/sandbox/world/logins';

const phone = { Way: BoundWay.Phone, BindingId: '138****0104' };

async function typePhone(app: App) {
  await app.field('手机号').fill('13912345678');
  await agree(app);
}

export const stops: Stop[] = [
  { route: 'Login', shows: '欢迎登录' },
  { route: 'Login', variant: 'code', params: { isShowCode: true }, steps: typePhone },
  {
    route: 'Login',
    variant: 'agreement',
    async steps(app) {
      await app.field('账号').fill('linxiaoyu');
      await app.field('登录密码').fill('velmora123');
      await app.button('登录').click();
    },
    shows: '用户协议和隐私政策',
  },
  {
    route: 'Login',
    variant: 'captcha',
    params: { isShowCode: true },
    async steps(app) {
      await typePhone(app);
      await app.button('获取短信验证码').click();
      await app.frame().getByRole('slider').waitFor();
    },
  },
  {
    route: 'Login',
    variant: 'cancelling',
    steps: (app) => logInByPassword(app, 'guqinghe'),
    shows: '继续登录',
  },
  {
    route: 'Login',
    variant: 'wechat',
    async steps(app) {
      await agree(app);
      await app.button('微信登录').click();
      await app.frame().getByRole('heading').waitFor();
    },
  },
  {
    route: 'Buy',
    variant: 'red-packets',
    before: (app) => app.override(loginApi.redPackets, { data: packetsOnOffer({ campaignPackets: 3 }) }),
    account: 'newcomer',
    steps: (app) => app.emit('NewUserRegistration'),
    shows: '满9.99元可用',
  },
  {
    route: 'OneKeyLogin',
    params: { type: OneKeyTask.ShowLock, reason: '涉嫌发布虚假商品', lockTime: '2030-05-01' },
    shows: '解封时间：2030-05-01',
  },
  { route: 'ThirdLoginBindPhone', params: { Purpose: CodePurpose.Login } },
  {
    route: 'CodeLoginInputCode',
    params: { Purpose: CodePurpose.Login, phone: '13912345678' },
    steps: (app) => app.field('短信验证码').fill('4821'),
    shows: /秒后可重新获取验证码/,
  },
  { route: 'SetLoginPassword', params: { phone: '13912345678' } },
  {
    route: 'LoginVerifyChooseWay',
    params: { code: 'tour' },
    before: (app) => app.override(loginApi.authTwoWays, { data: [phone] }),
    shows: '通过绑定手机验证',
  },
  {
    route: 'LoginVerifySecondStep',
    params: { code: 'tour', way: BoundWay.Email, bindId: 'ji****@mail.velmora.test' },
  },
  { route: 'PasswordLoginWay', os: 'android' },
  { route: 'FindPassword' },
  {
    route: 'FindPassword',
    variant: 'sent',
    async steps(app) {
      await app.field('绑定手机号').fill('13800000001');
      await app.button('获取验证码').click();
      await solveCaptcha(app);
    },
    shows: /验证码已发送\d+s/,
  },
  { route: 'FindPwdByIdCard', os: 'android' },
  { route: 'FindPasswordFirst' },
  { route: 'FindPasswordChooseWay', params: { code: 'tour', datas: [phone] } },
  { route: 'FindPasswordVerify', params: { code: 'tour', way: BoundWay.Phone, bindId: phone.BindingId } },
  { route: 'FindPasswordSetNewPassword' },
];
