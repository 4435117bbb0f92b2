import { useState } from 'react';
import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { useLoad } from '#/core/hooks/useLoad';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { protocolKey } from '#/core/queries/texts';
import { call } from '#/core/request/call';

export const NOT_AGREED = '请勾选《用户服务协议》';

/** What the agreement line needs. */
export interface Consent {
  isAgreed: boolean;
  setAgreed: (isAgreed: boolean) => void;
  /** Opens the agreement, on a tap on its link. */
  open: () => void;
}

/** The buyer's consent, and the agreement behind it. The screen draws `<AgreementDialog {...dialog} />`. */
export function useAgreement() {
  const [isAgreed, setAgreed] = useState(false);
  const [purpose, setPurpose] = useState<'accept' | 'read'>();
  const config = useLoad((options) =>
    call(publicConfigApi.get, { pubConfigKeys: protocolKey('用户服务协议') }, options),
  );

  function show(wanted: typeof purpose) {
    dismissKeyboard();
    if (config.status === 'failed') config.reload();
    setPurpose(wanted);
  }

  return {
    isAgreed,
    setAgreed,
    open: () => show('accept'),
    /** Opens the same page without the buttons to agree or decline. */
    openNotice: () => show('read'),
    reloadAddress: config.reload,
    complaint: () => (isAgreed ? undefined : NOT_AGREED),
    dialog: {
      url: config.data?.[0]?.ApollValue,
      visible: purpose !== undefined,
      showBottomBar: purpose === 'accept',
      closeDialog: () => setPurpose(undefined),
      onTapAgree: () => setAgreed(true),
      onTapNotAgree: () => setAgreed(false),
    },
  };
}
