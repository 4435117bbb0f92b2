import { bindingsApi } from '#/core/api/thirdbind/bindings';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const bindings = serve(bindingsApi, {
  isBound: signedIn((_, { user }) => ({ IsBinding: user.phone !== '' })),
});
