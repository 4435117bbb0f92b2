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
];
