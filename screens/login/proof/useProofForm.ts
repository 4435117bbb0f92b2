import { useState } from 'react';
import { useSendButton } from '#/components/inputs/useSendButton';
import type { BoundWay } from '#/core/api/login/codes';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { edit, faultOf, NO_PROOF, type Proof } from './proof';

const SEND = '获取验证码';
const LOOK = {
  first: SEND,
  waiting: (seconds: number) => `验证码已发送 ${seconds}`,
  again: SEND,
  throttleMs: 0,
};

interface Options {
  way: BoundWay;
  getCodeAction(): Promise<Outcome<unknown>>;
  /** Called with a proof that has passed the format checks. */
  verifyAction(proof: Proof, isStillThere: IsStillThere): Promise<unknown>;
  /** Asking for a code turns the button off until the next edit. */
  disablesOnSend?: boolean;
}

/** The form of a login's second step and of a recovery by account name. Draw it with `ProofFields`. */
export function useProofForm({ way, getCodeAction, verifyAction, disablesOnSend }: Options) {
  const [entry, setEntry] = useState(NO_PROOF);
  const sendButton = useSendButton(async () => {
    if (disablesOnSend) setEntry((now) => ({ ...now, enabled: false }));
    return (await getCodeAction()).ok;
  }, LOOK);

  const submit = useSubmitLock((isStillThere) => {
    const fault = faultOf(entry, way);
    return fault ? ToastUtil.showText(fault) : verifyAction(entry, isStillThere);
  });

  return {
    way,
    entry,
    change: (field: keyof Proof) => (text: string) => setEntry((now) => edit(now, way, field, text)),
    sendButton,
    submit,
  };
}
