import { APPLY_NOTICE_DATE } from '#/core/constants/storageKeys';
import { navigateTo } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

const ASK_AGAIN_AFTER_MS = 7 * 24 * 60 * 60 * 1000;

/**
 * For Android only. Invites a user who has denied notifications to allow them, at most once a week. A user who has
 * blocked notifications is told each time to change that in the settings.
 */
export async function checkNotification() {
  if (device.os !== 'android') return;
  const lastAsked = await storage.get(APPLY_NOTICE_DATE);
  const status = await sdk.notifications.checkPermission().catch(() => undefined);

  if (status === 'blocked') ToastUtil.showText('请在手机设置中开通知权限');
  if (status !== 'denied') return;
  if (!isFilled(lastAsked)) navigateTo('NotionPermisonView', { isRequest: true });
  else if (Date.now() - Number(lastAsked) > ASK_AGAIN_AFTER_MS)
    navigateTo('NotionPermisonView', { isRequest: false });
}
