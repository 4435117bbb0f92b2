import { testSpy } from './state';

export default {
  get: testSpy(async () => ({})),
  set: testSpy(async () => true),
  clearAll: testSpy(async () => true),
  clearAllStores: testSpy(async () => true),
  clearByName: testSpy(async () => true),
  flush: testSpy(async () => {}),
};
