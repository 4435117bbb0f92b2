import AsyncStorage from '@react-native-async-storage/async-storage';
import { sandbox } from '#/testing/sandbox';
import { LoginTool } from './LoginTool';

test('tokens that have outlived the deleted app log nobody in', async () => {
  await sandbox.signIn('buyer');
  await AsyncStorage.clear();
  expect(await LoginTool.getRefreshToken()).toBeUndefined();
  expect(await LoginTool.getDomainToken('goods')).toBe('Bearer null');

  await sandbox.signIn('seller');
  expect(await LoginTool.getRefreshToken()).toBeDefined();
});
