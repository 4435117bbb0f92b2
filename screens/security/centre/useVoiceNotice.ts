import { useState } from 'react';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useExtras } from '#/core/navigation/useExtras';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { LoginTool } from '#/core/session/LoginTool';
import { useUserLoads } from './useUserLoads';

/** Whether the user may be called about a trade. */
export function useVoiceNotice() {
  const [isOn, setOn] = useState(true);
  const latest = useLatest();
  const addExtra = useExtras();

  const ask = useStableCallback(async (options?: CallOptions) => {
    const isCurrent = latest.begin();
    if (!(await LoginTool.getRefreshToken())) return true;
    const setting = await call(sellerSettingsApi.voiceNotify, undefined, options);
    if (setting.ok && isCurrent()) setOn(setting.data?.IsEnableUserVoiceNotify === true);
    return setting.ok;
  });
  // What shows without an answer is a guess, so it is asked for until it comes.
  const load = () => addExtra(ask);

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
