import * as Updates from 'expo-updates';
import { device } from '#/core/platform/device';
import type { Facilities, HotUpdateInfo } from '#/core/platform/sdk/types';

/** A package has been fetched, and takes effect when the script next starts. */
let isRestartDue = false;

async function restart() {
  if (isRestartDue) await Updates.reloadAsync();
}

/** The publisher describes a package under `extra.release` of its manifest. */
function describe(manifest: object): HotUpdateInfo {
  const release = (manifest as { extra?: { release?: Partial<HotUpdateInfo> } }).extra?.release;
  return { appVersion: device.version, description: '', isMandatory: false, ...release };
}

/** The client checks every downloaded file against the hash in the manifest before it runs it. */
export const hotUpdate: Facilities['hotUpdate'] = {
  // Nothing to do: the update client marks a package as good once the package has drawn its first view.
  markRunningCodeGood() {},

  async check() {
    if (!Updates.isEnabled) return undefined;
    const answer = await Updates.checkForUpdateAsync().catch(() => undefined);
    return answer?.isAvailable ? describe(answer.manifest) : undefined;
  },

  async sync({ mayRestart, onStatus } = {}) {
    try {
      onStatus?.('checking');
      if (await hotUpdate.check()) {
        onStatus?.('downloading');
        if ((await Updates.fetchUpdateAsync()).isNew) isRestartDue = true;
      }
      if (!isRestartDue) return onStatus?.('upToDate');
      onStatus?.('installing');
      if (mayRestart?.()) await restart();
      onStatus?.('installed');
    } catch {
      // After a failure, the running code stays, and the next start tries again.
    }
  },

  restartIfDue: () => void restart().catch(() => {}),
};
