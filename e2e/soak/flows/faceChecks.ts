// A user proves by their face who they are, to change a password or to be verified.
import { realNameApi } from '#/core/api/newuser/realName';
import type { Step } from '#/e2e/soak/flows/step';
import { enterIdentity, passFaceChecks } from '#/e2e/support/realName';

export const ID_NUMBER = '110105199512120012';
const FACE_CHECK = '支付宝人脸认证';

const GUARDED_PASSWORD: Step[] = [
  {
    name: 'choose to change a guarded password',
    // The account has to be `guarded`, as this flow goes by way of the face check to the field for
    // a new pay password.
    async shortcut(app) {
      passFaceChecks(app);
      await app.open({ account: 'guarded' });
      await app.navigate('UserBaseInfo');
    },
    press: { control: (app) => app.button(/^支付密码/) },
    goal: (app) => app.button(FACE_CHECK),
  },
  {
    name: 'take the face check for a password',
    press: { control: (app) => app.button(FACE_CHECK) },
    goal: (app) => app.field('新支付密码'),
  },
];

/**
 * The second step has no shortcut, so it starts on the identity form that the first one leaves
 * open.
 */
const REAL_NAME: Step[] = [
  {
    name: 'open the identity form',
    async shortcut(app) {
      passFaceChecks(app);
      await app.open({ account: 'unverified' });
      await app.navigate('RealNameChooseWay');
    },
    press: { control: (app) => app.button(/^支付宝人脸认证/) },
    goal: (app) => app.field('证件号码'),
  },
  {
    name: 'prove the real name',
    prepare: (app) => enterIdentity(app, '何雨辰', ID_NUMBER),
    press: { control: (app) => app.button('下一步') },
    // Without a `startsOver`, retryReachesGoal tries this step again just once and then waits for
    // this text.
    goal: (app) => app.text('您已完成实名认证'),
    action: realNameApi.register,
  },
];

/**
 * flows.ts spreads these keys into FLOWS, so they must differ from the other keys there: of two
 * equal keys, the later one wins.
 */
export const FACE_CHECKS = { guardedPassword: GUARDED_PASSWORD, realName: REAL_NAME };
