/*
 * Lists the tour's stops for linked third-party logins and for choosing how to verify identity,
 * with accounts picked for the state they are in.
 */
import { pressing, type Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  { route: 'ThirdBindSet', account: 'buyer', shows: '钉钉绑定' },
  {
    route: 'ThirdBindSet',
    account: 'buyer',
    variant: 'unbind',
    steps: pressing(/QQ登录/),
    shows: /解除绑定后，请通过用户名/,
  },
  { route: 'SafetyVerifyWay', account: 'buyer', shows: '支付密码' },
  { route: 'SafetyVerifyWay', account: 'newcomer', variant: 'unset', shows: '未设置' },
  {
    route: 'SafetyVerifyWay',
    account: 'seller',
    variant: 'code',
    steps: (app) => app.role('radio', '支付密码').click(),
    shows: '您确定要更换安全验证方式吗？',
  },
];
