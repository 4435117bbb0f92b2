/*
 * Returns the contact phone and QQ number stored for the signed-in user.
 */
import { userContactApi } from '#/core/api/newuser/userContact';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const userContact = serve(userContactApi, {
  get: signedIn((_, { user }) => ({ PhoneNum: user.contactPhone, QQ: user.qq })),
});
