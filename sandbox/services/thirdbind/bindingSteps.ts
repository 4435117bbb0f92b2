/*
 * Binds a first or a new phone or e-mail address in two steps. A proving call checks a code that
 * went to an address the user already has, and returns a token for one action. The binding call
 * presents that proof for the same action, together with a code sent to the new address. The
 * action and the purpose tie the steps together, so a proving method and its binding method must
 * name the same pair.
 */
import { BoundWay } from '#/core/api/login/codes';
import { BINDING_PURPOSES, BindingRefusal, bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { type Context, refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { provesIdentity } from '#/sandbox/world/logins';
import type { GuardedAction } from '#/sandbox/world/stepProofs';
import type { User } from '#/sandbox/world/users';
import { maskedEmail, maskedPhone } from '#/sandbox/world/verification';
import type { World } from '#/sandbox/world/world';

type Signed = Context & { user: User };
type Kind = 'phone' | 'email';

/** Checks a code that went to a bound address, and returns the token that proves it. */
function prove({ world, user }: Signed, action: GuardedAction, way: number, purpose: string, code: string) {
  // `??` gives a token only if `check` returned nothing; a refusal is passed on as it is.
  return world.verification.check(user, way, purpose, code) ?? { Token: world.stepProofs.give(user, action) };
}

/** Checks an e-mail code, which also needs the identity of the account's holder. */
function proveHolder(
  context: Signed,
  action: GuardedAction,
  purpose: string,
  given: { Code: string; RealName?: string; IdCardNo?: string },
) {
  const identity = { RealName: given.RealName ?? '', IdCardNo: given.IdCardNo ?? '' };
  // The identity comes first, so a wrong name or number ends the call before the code is looked
  // at.
  if (!provesIdentity(context.user, BoundWay.Email, identity)) return refuse('姓名或身份证号码不正确');
  return prove(context, action, SendWay.Email, purpose, given.Code);
}

/** The refusal if this address cannot become the user's. */
function obstacle({ users }: World, user: User, action: GuardedAction, kind: Kind, address: string) {
  const owner = users.all().find((each) => each[kind].toLowerCase() === address.toLowerCase());
  // A 'first' action is also refused if the user has an address of this kind by now, whoever owns
  // the requested one. A 'new' action is refused here only for the address that the user already
  // has.
  if (owner === user || (action.startsWith('first') && user[kind]))
    return refuse('已绑定', BindingRefusal.AlreadyBound);
  // A free address has no owner, so the result is undefined, which `bind` takes as no obstacle.
  return owner && refuse('已绑定其他账号', BindingRefusal.SomebodyElses);
}

/** Binds the phone or e-mail address that the code was sent to. */
function bind(
  { world, user }: Signed,
  [action, kind, purpose]: [GuardedAction, Kind, string],
  address: string,
  { Code, ...proof }: { Token?: string; SecurityToken?: string; FaceCertToken?: string; Code: string },
) {
  // The change sits in a callback, so nothing is bound unless `spend` runs it. The code is kept
  // out of the proof, as it belongs to the new address.
  return world.stepProofs.spend(user, action, proof, () => {
    // This comes before the code is spent, so a taken address does not cost the user the code.
    const taken = obstacle(world, user, action, kind, address);
    if (taken) return taken;
    // The code is looked for by address and purpose together, so one that was sent elsewhere or
    // for another step does not count.
    if (world.inbox.spend({ to: address, purpose }, Code) !== 'valid') return refuse('验证码错误');
    user[kind] = address;
    // Masked after the assignment, so the answer shows the new address.
    return { BindingId: kind === 'phone' ? maskedPhone(user) : maskedEmail(user) };
  });
}

const { Phone, Email } = BINDING_PURPOSES;

/**
 * A first phone is proved by e-mail only, as a user who has a phone could not bind a first one
 * anyway. The e-mail steps let the caller choose the way.
 */
export const bindingSteps = serve(bindingStepsApi, {
  proveForFirstPhone: signedIn((given, context) => proveHolder(context, 'first phone', Phone.Set, given)),
  // A code to the bound phone is proof enough. One by e-mail also needs the holder's identity.
  proveForNewPhone: signedIn((given, context) =>
    given.RealName
      ? proveHolder(context, 'new phone', Phone.Change, given)
      : prove(context, 'new phone', SendWay.Phone, Phone.Change, given.Code),
  ),
  proveForFirstEmail: signedIn(({ Code, Way }, context) =>
    prove(context, 'first email', Number(Way), Email.Set, Code),
  ),
  proveForNewEmail: signedIn(({ Code, Way }, context) =>
    prove(context, 'new email', Number(Way), Email.Change, Code),
  ),
  bindFirstPhone: signedIn((given, context) =>
    bind(context, ['first phone', 'phone', Phone.Set], given.PhoneNo, given),
  ),
  bindNewPhone: signedIn((given, context) =>
    bind(context, ['new phone', 'phone', Phone.Change], given.PhoneNo, given),
  ),
  bindFirstEmail: signedIn((given, context) =>
    bind(context, ['first email', 'email', Email.Set], given.Email, given),
  ),
  bindNewEmail: signedIn((given, context) =>
    bind(context, ['new email', 'email', Email.Change], given.Email, given),
  ),
});
