import { NewVersionUpdateModal } from '#/components/dialogs/NewVersionUpdateModal';
import { LinkRow } from '#/components/layout/LinkRow';
import { BuildVersion } from '#/core/constants/build';
import { device } from '#/core/platform/device';
import { useVersionCheck } from './useVersionCheck';

export function VersionRow() {
  const { hasUpdate, ask, dialog } = useVersionCheck();
  // A browser always has the newest version.
  if (device.os === 'web') return <LinkRow title="当前版本" />;
  return (
    <>
      <LinkRow
        title="当前版本"
        value={`V${device.version}（Build${BuildVersion}）`}
        isDue={hasUpdate}
        hasArrow={false}
        onPress={ask}
      />
      <NewVersionUpdateModal {...dialog} />
    </>
  );
}
