import { useState } from 'react';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { RECEIPT_PURPOSE } from '#/core/api/order/orderActions';
import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

const WAIT_SECONDS = 60;

export function ReceiptCodeButton({ way }: { way: VerifyWay }) {
  const [restingLabel, setRestingLabel] = useState('获取验证码');
  const { seconds, running, start } = useCountdown(() => setRestingLabel('重新获取'));

  const send = useSubmitLock(async () => {
    const answer = await call(boundCodeApi.send, { Purpose: RECEIPT_PURPOSE, SendWay: way });
    if (!answer.ok) return;
    ToastUtil.showText('发送成功');
    start(WAIT_SECONDS);
  });

  const label = running && seconds < WAIT_SECONDS ? `${seconds} s后重新获取` : restingLabel;
  return <SendCodeButton label={label} disabled={running || send.busy} onPress={send} />;
}
