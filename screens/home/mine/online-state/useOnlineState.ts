import { useState } from 'react';
import { sellerApi } from '#/core/api/goods/seller';
import { useLatest } from '#/core/hooks/useLatest';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { askForUser } from '#/screens/home/mine/askForUser';

/** Whether the seller is online: set by every answer, and by every change that the service has confirmed. */
export function useOnlineState() {
  /** Missing until loaded. */
  const [sellerOnline, setSellerOnline] = useState<boolean>();
  const latest = useLatest();

  return {
    sellerOnline,

    async load(options?: CallOptions) {
      const isCurrent = latest.begin();
      if (!(await LoginTool.getRefreshToken())) return NO_ANSWER;
      const state = await askForUser(sellerApi.isOnline, options);
      if (state.ok && isCurrent()) setSellerOnline(Boolean(state.data));
      return state;
    },

    set(isOnline: boolean) {
      latest.cancel();
      setSellerOnline(isOnline);
    },
  };
}
