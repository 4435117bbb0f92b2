import { useState } from 'react';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { useLatest } from '#/core/hooks/useLatest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { LoginTool } from '#/core/session/LoginTool';
import { useUserLoads } from './useUserLoads';

/** Whether the user may be called about a trade. */
export function useVoiceNotice() {
  const [isOn, setOn] = useState(true);
  const latest = useLatest();

  async function load() {
    const isCurrent = latest.begin();
    if (!(await LoginTool.getRefreshToken())) return;
    const setting = await call(sellerSettingsApi.voiceNotify);
    if (setting.ok && isCurrent()) setOn(setting.data?.IsEnableUserVoiceNotify === true);
  }

  const save = useSubmitLock(async (_, IsEnableVoiceNotify: boolean) => {
    const request = { IsEnableVoiceNotify, IsFromPopUpPage: false };
    const saved = await call(sellerSettingsApi.saveVoiceNotify, request);
    // The service may have saved it all the same, now or before.
    if (!saved.ok) return load();
    // An answer that is still on its way tells of the setting before this.
    latest.cancel();
    setOn(IsEnableVoiceNotify);
  });

  useUserLoads(load, () => setOn(true));
  return { isOn, save };
}
