import { RSAPublicKey } from '#/core/constants/storageKeys';
import { crashReporter } from '#/core/platform/crashReporter';
import { provideGlobalRandom } from '#/core/platform/secureRandom';
import { storage } from '#/core/platform/storage';
import { refreshPublicKey } from '#/core/session/publicKey';
import { ToastUtil } from '#/core/toast/ToastUtil';

async function encrypt(text: string, publicKey: string) {
  // Before the import: the library seeds its padding as it loads.
  provideGlobalRandom();
  const { default: JSEncrypt } = await import('jsencrypt');
  const rsa = new JSEncrypt();
  rsa.setPublicKey(publicKey);
  return rsa.encrypt(text);
}

/**
 * Encrypts the password for sending: RSA with PKCS#1 v1.5 padding, in base64. Returns `undefined` if that fails. The
 * user has then been told, and nothing may be sent.
 */
export async function encryptPassword(password: string) {
  // No key has been stored if the first start had no network.
  if (!(await storage.get(RSAPublicKey)) && !(await refreshPublicKey())) return undefined;
  const key = await storage.get(RSAPublicKey);
  const encrypted = key && (await encrypt(password, key).catch(crashReporter.captureException));
  if (encrypted) return encrypted;
  ToastUtil.showText('密码加密失败，请稍后重试');
  return undefined;
}
