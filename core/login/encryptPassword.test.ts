import { RSAPublicKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { decryptPassword, rsaPublicKey } from '#/sandbox/gateway/rsa';
import { encryptPassword } from './encryptPassword';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['with', (key: string) => key],
  ['without', (key: string) => key.replace(/-----.*-----|\s/g, '')],
])('takes a key %s its PEM lines, and pads from the secure source', async (_, written) => {
  await storage.set(RSAPublicKey, written(rsaPublicKey()));
  const weakRandom = jest.spyOn(Math, 'random');
  const encrypted = await encryptPassword('密码 & 123');
  expect(weakRandom).not.toHaveBeenCalled();
  expect(decryptPassword(encrypted ?? '')).toBe('密码 & 123');
});

test('gives nothing when the key is none', async () => {
  await storage.set(RSAPublicKey, 'bm8ga2V5');
  expect(await encryptPassword('velmora123')).toBeUndefined();
});
