import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { maskedEmail, maskedPhone } from '#/sandbox/world/verification';

export const bindings = serve(bindingsApi, {
  isBound: signedIn(({ Way }, { user }) => {
    const BindingID = Number(Way) === BindingWay.Email ? maskedEmail(user) : maskedPhone(user);
    return { IsBinding: BindingID !== '', BindingID };
  }),
});
