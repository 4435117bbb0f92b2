/*
 * Checks when `hotUpdate` restarts the app, with `expo-updates` replaced by a mock that by default
 * finds and fetches an update. Failed checks stand for a missing network, and calls of
 * `reloadAsync` count the restarts.
 */
import * as Updates from 'expo-updates';
import { hotUpdate } from './hotUpdate';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(async () => ({ isAvailable: true, manifest: {} })),
  fetchUpdateAsync: jest.fn(async () => ({ isNew: true })),
  reloadAsync: jest.fn(async () => {}),
}));

test('a script update restarts the app only when asked to, then also without a network', async () => {
  const onStatus = jest.fn();
  await hotUpdate.sync({ onStatus });
  expect(onStatus).toHaveBeenLastCalledWith('installed');
  expect(Updates.reloadAsync).not.toHaveBeenCalled();

  // Only the next check fails; later ones get the default answer again.
  jest.mocked(Updates.checkForUpdateAsync).mockRejectedValueOnce(new Error('offline'));
  await hotUpdate.sync({ mayRestart: () => false });
  expect(Updates.reloadAsync).not.toHaveBeenCalled();
  await hotUpdate.sync({ mayRestart: () => true });
  expect(Updates.reloadAsync).toHaveBeenCalledTimes(1);
});

test('without a script update the app is not restarted', async () => {
  jest.mocked(Updates.checkForUpdateAsync).mockRejectedValueOnce(new Error('offline'));
  await hotUpdate.sync({ mayRestart: () => true });
  // With the only check failed, nothing was fetched, so neither a willing `mayRestart` nor this
  // direct call may reload.
  hotUpdate.restartIfDue();
  expect(Updates.reloadAsync).not.toHaveBeenCalled();
});
