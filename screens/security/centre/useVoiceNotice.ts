import { useState } from 'react';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { createRefusal } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';

/** Whether the user may be called about a trade. */
export function useVoiceNotice() {
  const [isOn, setOn] = useState(true);
  const latest = useLatest();

  /** Until this answers, `isOn` is a guess. */
  const { reload } = useLoad(async (options) => {
    const isCurrent = latest.begin();
    if (!(await LoginTool.getRefreshToken())) return createRefusal('');
    const setting = await call(sellerSettingsApi.voiceNotify, undefined, options);
    if (setting.ok && isCurrent()) setOn(setting.data?.IsEnableUserVoiceNotify === true);
    return setting;
  });

  const save = useSubmitLock(async (_, IsEnableVoiceNotify: boolean) => {
    const request = { IsEnableVoiceNotify, IsFromPopUpPage: false };
    const saved = await call(sellerSettingsApi.saveVoiceNotify, request);
    // Reload the setting: the service may have saved it all the same.
    if (!saved.ok) return reload();
    // Drop an answer that is still on its way: it has the former setting.
    latest.cancel();
    setOn(IsEnableVoiceNotify);
  });

  return { isOn, save };
}
