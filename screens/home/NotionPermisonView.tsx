import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { APPLY_NOTICE_DATE } from '#/core/constants/storageKeys';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { ToastUtil } from '#/core/toast/ToastUtil';

const SETTLE_MS = 200;

/** Stores when the user has answered: they are not asked again for a week. */
const storeAnswerDate = () => storage.set(APPLY_NOTICE_DATE, String(Date.now()));

async function requestNotification() {
  if (device.os !== 'android') return false;
  const status = await sdk.notifications.requestPermission().catch(() => undefined);
  if (status === 'blocked') ToastUtil.showText('请在手机设置中开通知权限');
  if (status === 'granted' || status === 'denied' || status === 'blocked') await storeAnswerDate();
  return status === 'granted';
}

/** An invisible page that asks the system for the permission, at once or after explaining why. */
export function NotionPermisonView({ route }: ScreenProps<'NotionPermisonView'>) {
  const [isExplaining, setExplaining] = useState(false);

  async function begin() {
    if (!route.params?.isRequest) return setExplaining(true);
    await requestNotification();
    closeScreen(route.key);
  }
  useDelayedEffect(begin, SETTLE_MS);

  function leave(then: () => unknown) {
    setExplaining(false);
    closeScreen(route.key);
    then();
  }

  return (
    <CommonAlert
      visible={isExplaining}
      title="请求通知权限，用于给您发送购买,出售等通知"
      cancel="取消"
      sure="确定"
      cancelClick={() => leave(storeAnswerDate)}
      sureClick={() => leave(requestNotification)}
    />
  );
}
