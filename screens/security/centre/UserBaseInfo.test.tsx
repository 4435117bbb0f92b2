import { renderApp } from '#/testing/renderApp';
import { expectTexts, press } from '#/testing/steps';

const byEmail = {
  title: '手机绑定',
  businessType: 'Phone',
  operateType: 'Set',
  verifyWay: 'ByEmail',
  remark: 'sh****@mail.velmora.test',
};

test.each([
  ['buyer', '手机绑定', '138****0001', 'ChooseIdentityVerifyWithPhone', { title: '手机换绑' }],
  ['email-only', '手机绑定', '未绑定', 'IdentityVerifyWithEmail', byEmail],
  [
    'newcomer',
    '登录密码',
    '已设置',
    'ChooseIdentityVerifyWithPwd',
    { title: '修改登录密码', businessType: 'LoginPwd' },
  ],
  [
    'newcomer',
    '支付密码',
    '未设置',
    'ChooseIdentityVerifyWithPwd',
    { title: '设置支付密码', businessType: 'PayPwd' },
  ],
  ['buyer', '邮箱绑定', '已绑定', 'ChooseIdentityVerifyWithEmail', { title: '邮箱换绑' }],
  ['newcomer', '邮箱绑定', '未绑定', 'ChooseIdentityVerifyWithEmail', { title: '邮箱绑定' }],
  ['buyer', '实名认证', '已实名', 'RealNameCompleted', { title: '实名认证' }],
  ['waiting', '实名认证', '等待审核', 'RealNameCompleted', { title: '实名认证' }],
  ['failed', '实名认证', '未实名', 'RealNameChooseWay', { title: '实名认证' }],
] as const)('%s: "%s" reads "%s" and opens %s', async (account, title, value, route, params) => {
  const app = await renderApp({ account, route: 'UserBaseInfo' });
  expectTexts(value);
  await press(title);
  await app.expectRoute(route, params);
});
