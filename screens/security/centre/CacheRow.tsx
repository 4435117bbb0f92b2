import { useEffect, useState } from 'react';
import { useQuestion } from '#/components/dialogs/useQuestion';
import { LinkRow } from '#/components/layout/LinkRow';
import { clearAppCache, getAppCacheSize } from '#/core/platform/appCache';
import { device } from '#/core/platform/device';

export function CacheRow() {
  const [size, setSize] = useState('');

  useEffect(() => {
    if (device.os !== 'web') void getAppCacheSize().then(setSize);
  }, []);

  const question = useQuestion('您确定要清除本地缓存吗？', async () => {
    await clearAppCache();
    setSize('0 kB');
  });

  return (
    <>
      <LinkRow title="清除缓存" value={size} onPress={question.ask} />
      {question.dialog}
    </>
  );
}
