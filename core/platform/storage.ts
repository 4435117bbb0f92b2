import AsyncStorage from '@react-native-async-storage/async-storage';
import { INSTALLATION_KEYS, MfaRMIdKey, RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { crashReporter } from './crashReporter';
import { unlessReloading } from './otherTabs';
import { secretStore } from './secretStore';

const isSecret = (key: string) =>
  key === TokenKey || key === RefreshTokenKey || key.endsWith('-Token') || key.endsWith(MfaRMIdKey);

const storeOf = (key: string) => (isSecret(key) ? secretStore : AsyncStorage);

const lastOperations = new Map<string, Promise<unknown>>();

/** Runs the operations on one key in the order of their calls, so that a read sees a write that nobody awaited. */
function inTurn<Result>(key: string, operation: () => Promise<Result>): Promise<Result | null> {
  const previous = lastOperations.get(key) ?? Promise.resolve();
  const result = previous
    .then(() => unlessReloading() ?? operation())
    .catch((error) => {
      crashReporter.captureException(error);
      return null;
    });
  lastOperations.set(key, result);
  return result;
}

/** The persistent key-value store. It never rejects: what cannot be read counts as not stored. */
export const storage = {
  get: (key: string): Promise<string | null> => inTurn(key, () => storeOf(key).getItem(key)),

  async set(key: string, value: string): Promise<void> {
    await inTurn(key, () => storeOf(key).setItem(key, value));
  },

  async remove(key: string): Promise<void> {
    await inTurn(key, () => storeOf(key).removeItem(key));
  },

  /** Checks only that the text is JSON, not that it has the caller's type. */
  async getJson<Value>(key: string): Promise<Value | null> {
    try {
      return JSON.parse((await storage.get(key)) ?? 'null');
    } catch {
      return null;
    }
  },

  setJson: (key: string, value: unknown): Promise<void> => storage.set(key, JSON.stringify(value ?? null)),

  /** Removes whatever is neither a secret nor the installation's own. */
  async forgetUser(): Promise<void> {
    const stored = await AsyncStorage.getAllKeys().catch(crashReporter.captureException);
    // A write that is still under way has no key yet.
    const keys = new Set([...(stored ?? []), ...lastOperations.keys()]);
    const isUsers = (key: string) => !isSecret(key) && !INSTALLATION_KEYS.includes(key);
    await Promise.all([...keys].filter(isUsers).map(storage.remove));
  },
};
