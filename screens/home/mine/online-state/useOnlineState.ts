import { useState } from 'react';
import { sellerApi } from '#/core/api/goods/seller';
import { useLatest } from '#/core/hooks/useLatest';
import { LoginTool } from '#/core/session/LoginTool';
import { askForUser } from '#/screens/home/mine/askForUser';

/** One value, set by every answer and by every change that the service has confirmed. */
export function useOnlineState() {
  /** Missing until the service has said so. */
  const [sellerOnline, setSellerOnline] = useState<boolean>();
  const latest = useLatest();

  return {
    sellerOnline,

    async load() {
      const isCurrent = latest.begin();
      if (!(await LoginTool.getRefreshToken())) return true;
      const state = await askForUser(sellerApi.isOnline);
      if (state && isCurrent()) setSellerOnline(Boolean(state.data));
      return state !== undefined;
    },

    set(isOnline: boolean) {
      latest.cancel();
      setSellerOnline(isOnline);
    },
  };
}
