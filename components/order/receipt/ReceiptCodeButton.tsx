import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { useBoundCodeButton } from '#/components/inputs/useBoundCodeButton';
import { RECEIPT_PURPOSE } from '#/core/api/order/orderActions';
import type { VerifyWay } from '#/core/api/securityverify/configuration';

const LOOK = {
  first: '获取验证码',
  waiting: (seconds: number) => `${seconds} s后重新获取`,
  again: '重新获取',
  throttleMs: 0,
};

export function ReceiptCodeButton({ findCodeWay }: { findCodeWay: () => Promise<VerifyWay | undefined> }) {
  return <SendCodeButton {...useBoundCodeButton({ way: findCodeWay, purpose: RECEIPT_PURPOSE, ...LOOK })} />;
}
