import * as SecureStore from 'expo-secure-store';

/** The system's secure storage takes only letters, digits, ".", "-" and "_" in a key. */
const encodeKey = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16).padStart(4, '0')}`);

// Readable while the phone is locked, since a push can wake the app; never carried to another phone.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secretStore = {
  getItem: (key: string) => SecureStore.getItemAsync(encodeKey(key), options),
  setItem: (key: string, value: string) => SecureStore.setItemAsync(encodeKey(key), value, options),
  removeItem: (key: string) => SecureStore.deleteItemAsync(encodeKey(key), options),
};
