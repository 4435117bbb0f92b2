import { testMap, testSpy } from './state';

const items = testMap();

export default {
  getItem: testSpy(async (key: string) => items.get(key) ?? null),
  setItem: testSpy(async (key: string, value: string) => void items.set(key, value)),
  removeItem: testSpy(async (key: string) => void items.delete(key)),
  getAllKeys: testSpy(async () => [...items.keys()]),
  multiGet: testSpy(async (keys: string[]) => keys.map((key) => [key, items.get(key) ?? null])),
  multiRemove: testSpy(async (keys: string[]) => {
    for (const key of keys) items.delete(key);
  }),
  clear: testSpy(async () => items.clear()),
};
