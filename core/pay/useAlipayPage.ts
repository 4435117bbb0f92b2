import { useEffect, useRef, useState } from 'react';
import { AliPayDev, AliPayRelease, AliPaySandboxDev, AliPaySandboxRelease } from '#/core/constants/settings';
import { alipay } from '#/core/platform/alipay';
import { originOf } from '#/core/text/origins';
import { ToastUtil } from '#/core/toast/ToastUtil';

const OPEN_API_BASES = [AliPayDev, AliPayRelease, AliPaySandboxDev, AliPaySandboxRelease].filter(Boolean);

/** Such a page shows nothing: it only leads to an address of the Alipay app. */
const isOpenApiPage = (address: string) =>
  originOf(address) !== undefined && OPEN_API_BASES.some((base) => address.includes(base));

/** Takes the user to an Alipay pay page. The cashier draws `hiddenPage`, when there is one. */
export function useAlipayPage() {
  // `visit` tells two hand-offs to one address apart: each must load the page anew.
  const [hiddenPage, setHiddenPage] = useState<{ address: string; visit: number }>();
  const dismissSpinner = useRef<() => void>(undefined);
  useEffect(() => () => dismissSpinner.current?.(), []);

  function open(address: string) {
    dismissSpinner.current = ToastUtil.showLoading();
    if (alipay.startsFromHiddenPage && isOpenApiPage(address)) {
      setHiddenPage((last) => ({ address, visit: (last?.visit ?? 0) + 1 }));
    } else {
      alipay.openPage(address);
    }
  }

  return { hiddenPage, open, hideSpinner: () => dismissSpinner.current?.() };
}
