import { useState } from 'react';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { getServiceProtocol } from '#/core/queries/texts';
import { dataOrNull } from '#/core/request/outcome';
import { NOT_AGREED } from '#/screens/order-confirm/frame/useAgreement';

/**
 * The consent to an agreement whose URL is loaded only on a tap. The screen draws `<PublishBottomHTMLModal {...notice}
 * />`.
 */
export function useNoticeConsent() {
  const [isAgreed, setAgreed] = useState(false);
  const [page, setPage] = useState<{ url?: string | null }>();
  return {
    isAgreed,
    setAgreed,
    async open() {
      dismissKeyboard();
      const config = dataOrNull(await getServiceProtocol('用户服务协议'))?.[0];
      if (config) setPage({ url: config.ApollValue });
    },
    complaint: () => (isAgreed ? undefined : NOT_AGREED),
    notice: {
      url: page?.url,
      visible: page !== undefined,
      title: '购买须知',
      bottomBtnTitle: '同意',
      onTapAgree: () => setAgreed(true),
      onHiddeModal: () => setPage(undefined),
    },
  };
}
