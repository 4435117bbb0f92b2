import { testMap, testSpy } from './state';

const items = testMap();

function checked(key: string) {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`The secure store does not accept the key "${key}"`);
  return key;
}

export const getItemAsync = testSpy(async (key: string) => items.get(checked(key)) ?? null);
export const setItemAsync = testSpy(
  async (key: string, value: string) => void items.set(checked(key), value),
);
export const deleteItemAsync = testSpy(async (key: string) => void items.delete(checked(key)));
