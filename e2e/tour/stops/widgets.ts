/*
 * Shows two small widgets in a state that only a press brings about: an opened menu and a running
 * countdown.
 */
import { expect } from '@playwright/test';
import { pressing, type Stop } from '#/e2e/tour/stop';

export const stops: Stop[] = [
  {
    route: 'ReceiveRoleManger',
    variant: 'more-menu',
    account: 'buyer',
    steps: pressing('更多'),
    shows: '咨询客服',
  },
  {
    route: 'BindCardIdentityVerify',
    variant: 'counting-down',
    account: 'buyer',
    params: { verifyWay: 'ByPhone', content: '138****0001' },
    async steps(app) {
      await app.button('发送验证码').click();
      await app.field('手机验证码').fill('204868');
      // The seconds keep changing, so only the end of the label is matched.
      await expect(app.button(/s后重新获取$/)).toBeVisible();
    },
  },
];
