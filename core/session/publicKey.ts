import { publicKeyApi } from '#/core/api/login/publicKey';
import { RSAPublicKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';

/** Fetches the key that login passwords are encrypted with. After a failure the last one stays. */
export async function refreshPublicKey() {
  const answer = await call(publicKeyApi.get);
  if (answer.ok && answer.data?.PublicKey) await storage.set(RSAPublicKey, answer.data.PublicKey);
  return answer.ok;
}
