import * as SecureStore from 'expo-secure-store';

/** The system's secure storage takes only letters, digits, ".", "-" and "_" in a key. */
const encodeKey = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16).padStart(4, '0')}`);

// Readable while the phone is locked, since a push can wake the app; never carried to another phone.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Kept in memory, since Android takes some 40 ms to decrypt a token, and every request needs one. */
const cache = new Map<string, string | null>();

export const secretStore = {
  async getItem(key: string) {
    const value = cache.get(key);
    if (value !== undefined) return value;
    const stored = await SecureStore.getItemAsync(encodeKey(key), options);
    cache.set(key, stored);
    return stored;
  },

  async setItem(key: string, value: string) {
    cache.delete(key);
    await SecureStore.setItemAsync(encodeKey(key), value, options);
    cache.set(key, value);
  },

  async removeItem(key: string) {
    cache.delete(key);
    await SecureStore.deleteItemAsync(encodeKey(key), options);
    cache.set(key, null);
  },
};
