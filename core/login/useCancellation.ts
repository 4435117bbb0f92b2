import { useRef, useState } from 'react';
import { CANCELLATION_PENDING } from '#/core/api/login/codes';
import type { LoginResult } from '#/core/api/login/login';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { failureData } from '#/core/login/failures';
import type { Outcome } from '#/core/request/outcome';
import { markSession } from '#/core/session/tokens';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

type LoginRequest = (ConfirmToken: string | undefined) => Promise<Outcome<LoginResult>>;

/**
 * Sends login requests. Asks the user first if a login would revoke a pending cancellation of the account. Draw
 * `<DeleteAccountAlert {...cancellation.alert} />`. Once the user has confirmed, the screen's later attempts carry the
 * confirmation too, unless `remembers` is off.
 */
export function useCancellation({ remembers = true } = {}) {
  const [question, setQuestion] = useState<{ answer(goesOn: boolean): void }>();
  const confirmed = useRef<string>(undefined);
  const isMounted = useIsMounted();

  /**
   * Returns `undefined` if the user cancels or has logged in another way. Also returns `undefined` if the request fails
   * after the screen has closed.
   */
  async function send(request: LoginRequest) {
    const isOvertaken = markSession();
    let token = remembers ? confirmed.current : undefined;
    while (true) {
      ToastUtil.showLoading();
      const outcome = await request(isFilled(token) ? token : undefined);
      if (await isOvertaken()) return void ToastUtil.hideLoading();
      if (outcome.ok) return outcome;
      if (!isMounted()) return undefined;
      if (outcome.kind !== 'refusal' || outcome.code !== CANCELLATION_PENDING) return outcome;

      const goesOn = await new Promise<boolean>((answer) => setQuestion({ answer }));
      token = goesOn ? failureData(outcome).ConfirmToken : undefined;
      confirmed.current = token;
      if (!goesOn) return undefined;
    }
  }

  function reply(goesOn: boolean) {
    setQuestion(undefined);
    question?.answer(goesOn);
  }

  const alert = {
    visible: question !== undefined,
    onSureClick: () => reply(true),
    onCancelClick: () => reply(false),
  };
  return { send, alert };
}
