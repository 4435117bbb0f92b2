import { useRef, useState } from 'react';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import { type CodeSenderOptions, useCodeSender } from './useCodeSender';

const CLEAR_DELAY_MS = 1000;

interface VerificationOptions extends Omit<CodeSenderOptions, 'way'> {
  /** A default way that fails this test leaves the way as it was. */
  knowsWay?(way: VerifyWay): boolean;
}

/** The verification dialog's state. It holds the very payment that it asks about. */
export function useVerification<Payment>({ knowsWay = () => true, ...sending }: VerificationOptions) {
  const [payment, setPayment] = useState<Payment>();
  const [way, setWay] = useState(VerifyWay.None);
  const [text, setText] = useState('');
  const clearing = useTimeout();
  const cancellations = useRef(0);
  const sender = useCodeSender({ ...sending, way });
  const hide = () => setPayment(undefined);

  async function getDefaultConfiguration(toVerify: Payment) {
    const configuration = await call(verifyConfigurationApi.getDefault);
    if (!configuration.ok) return;
    const defaultWay: VerifyWay = Number(configuration.data?.DefaultWay);
    if (defaultWay && knowsWay(defaultWay) && defaultWay !== way) {
      setWay(defaultWay);
      // A kept password would show in the field for a code.
      setText('');
    }
    setPayment(toVerify);
  }

  return {
    /** There while the dialog shows. */
    payment,
    way,
    text,
    setText,
    sender,
    open: getDefaultConfiguration,
    hide,
    /** Call it as the dialog's confirm button is pressed. Gives the test of whether the user has not cancelled since. */
    markConfirmed() {
      const soFar = cancellations.current;
      return () => cancellations.current === soFar;
    },
    clearSoon: () => clearing.start(() => setText(''), CLEAR_DELAY_MS),
    cancel() {
      cancellations.current++;
      hide();
      setText('');
    },
  };
}
