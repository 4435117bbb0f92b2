import { useRef, useState } from 'react';
import { VerifyWay, verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import { type CodeSenderOptions, useCodeSender } from './useCodeSender';

const CLEAR_DELAY_MS = 1000;

interface VerificationOptions extends Omit<CodeSenderOptions, 'way'> {
  /**
   * Whether the screen supports a way to verify. If it doesn't support the user's default way, the current way stays.
   */
  knowsWay?(way: VerifyWay): boolean;
}

/** The verification dialog's state. It keeps the payment that it asks about, whatever changes on the screen. */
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
      // A password that was typed before would show in the field for a code.
      setText('');
    }
    setPayment(toVerify);
  }

  return {
    /** Set while the dialog shows. */
    payment,
    way,
    text,
    setText,
    sender,
    open: getDefaultConfiguration,
    hide,
    /**
     * Call when the dialog's confirm button is pressed. Returns a function that returns true until the user cancels.
     */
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
