import { updateNeed } from './storeUpdate';

test.each([
  ['4.0.10', { AppVersion: '4.0.9' }, 'none'],
  ['4.0.6', {}, 'none'],
  ['4.0', { AppVersion: '4.0.0', AppForceUpdate: 0 }, 'optional'],
  ['4.0.6', { AppVersion: '4.1.0', AppVersionCode: '4.0.6', AppForceUpdate: 0 }, 'optional'],
  ['4.0.6', { AppVersion: '4.1.0', AppVersionCode: '4.0.7', AppForceUpdate: 0 }, 'forced'],
  ['4.0.6', { AppVersion: '4.1.0' }, 'forced'],
])('installed %s against %j: %s', (installed, newest, need) => {
  expect(updateNeed(installed, newest)).toBe(need);
});
