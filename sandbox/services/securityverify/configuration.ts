/*
 * Reads and changes a user's default way to verify. Only the phone and the pay password can be
 * chosen, both need a bound phone, and the choice is stored after all checks have passed.
 */
import {
  DEFAULT_WAY_PURPOSE,
  VerifyWay,
  verifyConfigurationApi,
} from '#/core/api/securityverify/configuration';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';

export const verifyConfiguration = serve(verifyConfigurationApi, {
  getDefault: signedIn((_, { world, user }) => ({ DefaultWay: world.verification.defaultWay(user) })),

  setDefault: signedIn(({ DefaultWay, verifyCode = '' }, { world: { verification }, user }) => {
    const way = toNumber(DefaultWay);
    if (way !== VerifyWay.Phone && way !== VerifyWay.PayPassword) return refuse('不支持该验证方式');
    if (!user.phone) return refuse('您还未绑定手机');
    if (way === VerifyWay.PayPassword) {
      if (!user.payPassword) return refuse('您还未设置支付密码');
      // `check` returns a refusal or nothing. Only the switch to the pay password asks for a phone
      // code.
      const refusal = verification.check(user, VerifyWay.Phone, DEFAULT_WAY_PURPOSE, verifyCode);
      if (refusal) return refusal;
    }
    verification.setDefaultWay(user, way);
    return true;
  }),
});
