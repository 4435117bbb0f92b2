import * as Updates from 'expo-updates';
import { device } from '#/core/platform/device';
import type { Facilities, HotUpdateInfo } from '#/core/platform/sdk/types';

let isRestartAllowed = true;
let isRestartDue = false;

async function restartIfDue() {
  if (!isRestartDue || !isRestartAllowed) return;
  isRestartDue = false;
  await Updates.reloadAsync();
}

/** The publisher describes a package under `extra.release` of its manifest. */
function describe(manifest: object): HotUpdateInfo {
  const release = (manifest as { extra?: { release?: Partial<HotUpdateInfo> } }).extra?.release;
  return { appVersion: device.version, description: '', isMandatory: false, ...release };
}

/** The client checks every downloaded file against the hash in the manifest before it runs it. */
export const hotUpdate: Facilities['hotUpdate'] = {
  // The client takes a package as good once it has drawn its first view.
  markRunningCodeGood() {},

  async check() {
    if (!Updates.isEnabled) return undefined;
    const answer = await Updates.checkForUpdateAsync().catch(() => undefined);
    return answer?.isAvailable ? describe(answer.manifest) : undefined;
  },

  async sync(onStatus) {
    onStatus?.('checking');
    if (!(await hotUpdate.check())) return onStatus?.('upToDate');
    try {
      onStatus?.('downloading');
      isRestartDue = (await Updates.fetchUpdateAsync()).isNew;
      if (!isRestartDue) return onStatus?.('upToDate');
      onStatus?.('installing');
      await restartIfDue();
      onStatus?.('installed');
    } catch {
      // The running code stays, and the next start tries again.
    }
  },

  setRestartAllowed(allowed) {
    isRestartAllowed = allowed;
    restartIfDue().catch(() => {});
  },
};
