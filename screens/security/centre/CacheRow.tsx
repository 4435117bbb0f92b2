import { useEffect, useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { LinkRow } from '#/components/layout/LinkRow';
import { clearAppCache, getAppCacheSize } from '#/core/platform/appCache';
import { device } from '#/core/platform/device';

export function CacheRow() {
  const [size, setSize] = useState('');
  const [isConfirming, setConfirming] = useState(false);
  const close = () => setConfirming(false);

  useEffect(() => {
    if (device.os !== 'web') void getAppCacheSize().then(setSize);
  }, []);

  async function clear() {
    close();
    await clearAppCache();
    setSize('0 kB');
  }

  return (
    <>
      <LinkRow title="清除缓存" value={size} onPress={() => setConfirming(true)} />
      <CommonAlert
        visible={isConfirming}
        title="您确定要清除本地缓存吗？"
        cancel="取消"
        sure="确定"
        cancelClick={close}
        sureClick={clear}
        onBack={close}
      />
    </>
  );
}
