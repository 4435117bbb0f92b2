/*
 * Hands out the gateway's RSA public key, without asking for a sign-in.
 */
import { publicKeyApi } from '#/core/api/login/publicKey';
import { serve } from '#/sandbox/gateway/handlers';
import { rsaPublicKey } from '#/sandbox/gateway/rsa';

export const publicKey = serve(publicKeyApi, {
  get: () => ({ PublicKey: rsaPublicKey() }),
});
