import { generateKeyPairSync } from 'node:crypto';
import forge from 'node-forge';

let pair: { publicKey: string; privateKey: string } | undefined;

// One pair for the process, because a running app keeps its key across a reset. The key is short, because every test
// file makes one, and it guards only demo passwords.
function keys() {
  pair ??= generateKeyPairSync('rsa', {
    modulusLength: 1024,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs1', format: 'pem' },
  });
  return pair;
}

export const rsaPublicKey = () => keys().publicKey;

/** The password in a base64 PKCS#1 v1.5 block, or `undefined` for any other text. */
export function decryptPassword(encrypted: string): string | undefined {
  const key = forge.pki.privateKeyFromPem(keys().privateKey);
  try {
    return forge.util.decodeUtf8(key.decrypt(forge.util.decode64(encrypted), 'RSAES-PKCS1-V1_5'));
  } catch {
    return undefined;
  }
}

/** The same, for a password that is being set: it must have 6 to 20 characters. */
export function decryptNewPassword(encrypted: string) {
  const password = decryptPassword(encrypted) ?? '';
  return password.length >= 6 && password.length <= 20 ? password : undefined;
}
