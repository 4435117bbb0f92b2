/*
 * Answers whether a login password is set, and sets or replaces it in two steps. A prove call
 * hands out a token for one guarded action, and the matching set call spends that token to store
 * the password. Both calls of a pair must name the same action.
 */
import { LOGIN_PASSWORD_PURPOSES, loginPasswordApi } from '#/core/api/login/loginPassword';
import { type Context, refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import type { GuardedAction } from '#/sandbox/world/stepProofs';
import type { User } from '#/sandbox/world/users';
import { proveForPassword } from './passwordProof';

/**
 * Goes out with the refusal from isSet, so a caller can tell that case by code.
 */
const ALREADY_SET = 1;

function setPassword(
  { world, user }: Context & { user: User },
  action: GuardedAction,
  Token: string | undefined,
  password: string,
) {
  return world.stepProofs.spend(user, action, { Token }, () => {
    // Runs inside the spend callback: 'abc123' passes, while 'abc12' is too short and 'abc_123'
    // has a wrong character.
    if (!/^[A-Za-z0-9]{6,20}$/.test(password)) return refuse('登录密码格式不正确');
    user.password = password;
    return true;
  });
}

export const loginPassword = serve(loginPasswordApi, {
  isSet: signedIn((_, { user }) => (user.password ? refuse('已设置登录密码', ALREADY_SET, true) : false)),
  proveForFirst: signedIn((given, context) =>
    proveForPassword(context, 'first login password', LOGIN_PASSWORD_PURPOSES.Set, given),
  ),
  proveForNew: signedIn((given, context) =>
    proveForPassword(context, 'new login password', LOGIN_PASSWORD_PURPOSES.Change, given),
  ),
  setFirst: signedIn(({ Token, Password }, context) =>
    context.user.password
      ? refuse('您已设置登录密码')
      : setPassword(context, 'first login password', Token, Password),
  ),
  setNew: signedIn(({ Token, NewPassword }, context) =>
    setPassword(context, 'new login password', Token, NewPassword),
  ),
});
