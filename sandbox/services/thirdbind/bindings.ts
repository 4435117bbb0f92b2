/*
 * Shows what is bound to the signed-in user: phone and e-mail come from the user's own record,
 * other identities from `world.thirdParties`. Unbinding goes to the third parties alone.
 */
import { type BindingRecord, BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import type { User } from '#/sandbox/world/users';
import { maskedEmail, maskedPhone } from '#/sandbox/world/verification';

/** An unbound phone or address has no row at all. */
const contactsOf = (user: User): BindingRecord[] =>
  [
    { Id: `phone-${user.id}`, Way: BindingWay.Phone, BindingId: maskedPhone(user) },
    { Id: `email-${user.id}`, Way: BindingWay.Email, BindingId: maskedEmail(user) },
  ].filter(({ BindingId }) => BindingId);

export const bindings = serve(bindingsApi, {
  isBound: signedIn(({ Way }, { user }) => {
    // Any way other than e-mail is answered with the phone.
    const BindingID = Number(Way) === BindingWay.Email ? maskedEmail(user) : maskedPhone(user);
    return { IsBinding: BindingID !== '', BindingID };
  }),

  list: signedIn(({ Ways }, { world, user }) => {
    // `Ways` is JSON text of numbers, such as "[1,2]". The comparison below is strict, so numbers
    // in quotes would match nothing.
    const ways: BindingWay[] = JSON.parse(Ways);
    return [...contactsOf(user), ...world.thirdParties.recordsOf(user)].filter(({ Way }) =>
      ways.includes(Way),
    );
  }),

  unbind: signedIn(({ Id }, { world, user }) => world.thirdParties.release(user, Id) ?? true),
});
