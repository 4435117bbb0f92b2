/*
 * Sends codes to users who are not signed in, for the second step of a login or for a password
 * recovery. Each method finds the user through the code of its own flow, and `send` then takes the
 * address from that user's record.
 */
import { BoundWay } from '#/core/api/login/codes';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { loginCodesApi } from '#/core/api/thirdbind/loginCodes';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { stale } from '#/sandbox/services/login/hurdles';
import { addressAt } from '#/sandbox/world/logins';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

function send({ inbox }: World, user: User | undefined, way: BoundWay, purpose: string) {
  // The flow's code may lead to no user, which has to be settled before an address is looked up.
  if (!user) return stale();
  const to = addressAt(user, way);
  if (!to) return refuse('该验证方式尚未绑定');
  inbox.send({ to, purpose });
  return true;
}

export const loginCodes = serve(loginCodesApi, {
  forSecondStep(params, { world }) {
    // `SendWay` and `BoundWay` are separate sets of codes, so the way is translated here. Anything
    // but e-mail becomes the phone.
    const way = Number(params.SendWay) === SendWay.Email ? BoundWay.Email : BoundWay.Phone;
    return send(world, world.logins.secondSteps.read(params.EncryptCode), way, params.Purpose);
  },

  // `Way` is used as a `BoundWay` directly, so it needs no translation.
  forRecovery: ({ Purpose, FindPwdWayCode, Way }, { world }) =>
    send(world, world.logins.recoveries.read(FindPwdWayCode), Number(Way), Purpose),
});
