import { citicApi } from '#/core/api/newpay/citic';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

/** The accounts that are bound to CITIC. Type 2 can add no card in the app. */
const USER_TYPES: Record<string, number> = { merchant: 1, 'frozen-seller': 2 };

export const citic = serve(citicApi, {
  userType: signedIn((_, { user }) => ({ CiticUserType: USER_TYPES[user.handle] ?? 0 })),
  isBound: signedIn((_, { user }) => user.handle in USER_TYPES),
});
