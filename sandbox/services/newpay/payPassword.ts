/*
 * Sets the first pay password or replaces it: proveForPassword gives a token for an action, and
 * setPayPassword spends it under the same action name. The first one is refused once a password
 * exists, while a new one needs only its proof.
 */
import { PAY_PASSWORD_PURPOSES, payPasswordApi } from '#/core/api/newpay/payPassword';
import type { FaceProof } from '#/core/api/thirdbind/bindingSteps';
import { type Context, refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { proveForPassword } from '#/sandbox/services/login/passwordProof';
import type { GuardedAction } from '#/sandbox/world/stepProofs';
import type { User } from '#/sandbox/world/users';

function setPayPassword(
  { world, user }: Context & { user: User },
  action: GuardedAction,
  given: FaceProof & { Token?: string; NewPayPassword: string },
) {
  // The whole request is handed over, so spend sees the face proof fields as well as the token.
  return world.stepProofs.spend(user, action, given, () => {
    const { NewPayPassword: password } = given;
    // Only the length counts, with 6 and 20 both allowed.
    if (password.length < 6 || password.length > 20) return refuse('支付密码格式不正确');
    user.payPassword = password;
    return true;
  });
}

export const payPassword = serve(payPasswordApi, {
  proveForFirst: signedIn((given, context) =>
    proveForPassword(context, 'first pay password', PAY_PASSWORD_PURPOSES.Set, given),
  ),
  proveForNew: signedIn((given, context) =>
    proveForPassword(context, 'new pay password', PAY_PASSWORD_PURPOSES.Change, given),
  ),
  setFirst: signedIn((given, context) =>
    context.user.payPassword
      ? refuse('您已设置支付密码')
      : setPayPassword(context, 'first pay password', given),
  ),
  setNew: signedIn((given, context) => setPayPassword(context, 'new pay password', given)),
});
