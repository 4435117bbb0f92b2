import { useEffect, useRef, useState } from 'react';
import { ToastUtil } from '#/core/toast/ToastUtil';

export interface HiddenPage {
  address: string;
  /** Rises with each load, so that the same address loads again. */
  visit: number;
}

/** A page that works out of sight, behind a spinner. Draw it with `HiddenPayPage`. */
export function useHiddenPage() {
  const [page, setPage] = useState<HiddenPage>();
  const dismissSpinner = useRef<() => void>(undefined);
  useEffect(() => () => dismissSpinner.current?.(), []);

  function showSpinner() {
    dismissSpinner.current = ToastUtil.showLoading();
  }

  return {
    page,
    load(address: string) {
      showSpinner();
      setPage((last) => ({ address, visit: (last?.visit ?? 0) + 1 }));
    },
    showSpinner,
    hideSpinner: () => dismissSpinner.current?.(),
  };
}
