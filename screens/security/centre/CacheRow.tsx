import { useEffect, useState } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { LinkRow } from '#/components/layout/LinkRow';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { clearAppCache, getAppCacheSize } from '#/core/platform/appCache';
import { device } from '#/core/platform/device';

export function CacheRow() {
  const decide = useDecision();
  const [size, setSize] = useState('');

  useEffect(() => {
    if (device.os !== 'web') void getAppCacheSize().then(setSize);
  }, []);

  const clear = useSubmitLock(async () => {
    if (!(await decide({ title: '您确定要清除本地缓存吗？' }))) return;
    await clearAppCache();
    setSize('0 kB');
  });

  return <LinkRow title="清除缓存" value={size} onPress={clear} />;
}
