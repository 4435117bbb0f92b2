import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { MfaRMIdKey, RefreshTokenKey, TokenKey, UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { storage } from './storage';

test('secrets stay out of the plain store, each under a key of its own', async () => {
  const accounts = ['林晓宇', 'a@b.cn', 'a_0040b.cn'].map((account) => account + MfaRMIdKey);
  const keys = [TokenKey, RefreshTokenKey, 'goods.example.com-Token', ...accounts, UserFirstAgreeKey];
  for (const key of keys) await storage.set(key, `value of ${key}`);

  expect(await Promise.all(keys.map(storage.get))).toEqual(keys.map((key) => `value of ${key}`));
  expect(await AsyncStorage.getAllKeys()).toEqual([UserFirstAgreeKey]);
});

test('a read sees a slow write that nobody waited for', async () => {
  const write = jest.mocked(AsyncStorage.setItem).getMockImplementation();
  jest
    .mocked(AsyncStorage.setItem)
    .mockImplementationOnce((key, value) => new Promise(setImmediate).then(() => write?.(key, value)));
  void storage.set(UserFirstAgreeKey, 'true');
  expect(await storage.get(UserFirstAgreeKey)).toBe('true');
});

test('a secret is decrypted once, and a change of it is known at once', async () => {
  await SecureStore.setItemAsync(TokenKey, 'of the last start');
  expect([await storage.get(TokenKey), await storage.get(TokenKey)]).toEqual(
    Array(2).fill('of the last start'),
  );
  expect(SecureStore.getItemAsync).toHaveBeenCalledTimes(1);
  await storage.set(TokenKey, 'new');
  expect(await storage.get(TokenKey)).toBe('new');
  await storage.remove(TokenKey);
  expect(await storage.get(TokenKey)).toBeNull();
});

test('what cannot be read counts as not stored', async () => {
  jest.mocked(SecureStore.getItemAsync).mockRejectedValueOnce(new Error('The keystore is locked'));
  expect(await storage.get(TokenKey)).toBeNull();
  await storage.set('cache', '{"cut');
  expect(await storage.getJson('cache')).toBeNull();
});
