/*
 * Holds the logic of the code entry and returns props that the screen can pass straight on. A
 * confirm takes one of two paths: with a `ValidateRegCode` it activates an account, otherwise it
 * logs in by phone and binds an identity if the route carries one. Both end in `completeLogin` on
 * success. Refused logins go through a table of reactions, while a refused activation matters here
 * if an earlier one got no answer.
 */
import { useEffect, useState } from 'react';
import { PhoneLoginCode } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { type ResendLabels, useResendCountdown } from '#/core/captcha/useResendCountdown';
import { CODE_SPENT, useSpentCodes } from '#/core/captcha/useSpentCodes';
import { ClientType } from '#/core/constants/build';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { completeLogin } from '#/core/login/completeLogin';
import { type AccountLock, lockOf, type Reactions, routeFailure } from '#/core/login/failures';
import { useCancellation } from '#/core/login/useCancellation';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { markSession } from '#/core/session/tokens';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { backToLogin } from '#/screens/login/parts/backToLogin';
import { filled } from '#/screens/login/parts/optionalFields';
import { useLoginCodeSender } from '#/screens/login/parts/useLoginCodeSender';

const LABELS: ResendLabels = {
  first: '',
  // `first` is empty, and the screen draws no resend button while the label is empty.
  waiting: (seconds) => `${seconds} 秒后可重新获取验证码`,
  again: '重新获取验证码',
};

/**
 * Needs the route's `key` as well as its params, because replacing or leaving must hit this very
 * screen.
 */
export function useCodeEntry({ key, params }: ScreenProps<'CodeLoginInputCode'>['route']) {
  const { Purpose, phone, Way, BindingId, UnionId, ValidateRegCode } = params;
  const [code, setCode] = useState('');
  const [lock, setLock] = useState<AccountLock>();
  const cancellation = useCancellation();
  const { getCodeAction } = useLoginCodeSender(Purpose);
  const { label, running, handleCodeButtonText } = useResendCountdown(LABELS);

  // The previous screen has already sent the first code.
  useEffect(() => handleCodeButtonText(), [handleCodeButtonText]);

  // The countdown restarts after a successful sending, so a failed one can be repeated at once.
  const resend = useSubmitLock(async () => {
    if (await getCodeAction(phone)) handleCodeButtonText();
  });

  const isSpent = useSpentCodes();
  // Built anew for an answer, because the text for a wrong code depends on whether an earlier
  // request may have used that code up.
  const reactionsTo = (isCodeSpent: boolean): Reactions => ({
    [PhoneLoginCode.WrongCode]: () => ToastUtil.showText(isCodeSpent ? CODE_SPENT : '手机验证码错误'),
    [PhoneLoginCode.ExpiredCode]: () => ToastUtil.showText('手机验证码已过期'),
    [PhoneLoginCode.Locked]: (data) => setLock(lockOf(data)),
    [PhoneLoginCode.SecondStep]: ({ AuthTwoPageCode = '' }) =>
      navigateTo('LoginVerifyChooseWay', { code: AuthTwoPageCode }),
    // Takes this screen's place, so that going back skips the code entry. The ids go along, so the
    // registration can still bind the identity.
    [PhoneLoginCode.Unregistered]: ({ EncryptCode }) =>
      NavigationHelper.replaceComponent(key, 'SetLoginPassword', '', {
        phone,
        encryptCode: EncryptCode,
        BindingId,
        UnionId,
      }),
  });

  const proof = { PhoneNo: phone, ClientType, Purpose, VerfyCode: code };

  async function loginAction(isStillThere: IsStillThere) {
    // `filled` turns empty values into `undefined`, which leaves them out of the request.
    const binding = { Way: filled(Way), BindingId: filled(BindingId), UnionId: filled(UnionId) };
    // Passed as a function because it may run twice: a user who goes on despite a pending
    // cancellation sends the same request again with a `ConfirmToken`.
    const login = await cancellation.send((ConfirmToken) =>
      call(loginApi.byPhoneNo, { ...proof, ...binding, ConfirmToken }, { quiet: true }),
    );
    if (!login) return;
    // Asked before the branches, so that an unanswered request is on record when the same code is
    // refused next time.
    const isCodeSpent = isSpent(code, login);
    // A success counts even if the user has left the screen, whereas a refusal is shown just while
    // it is there.
    if (login.ok) await completeLogin(login.data);
    else if (isStillThere()) routeFailure(login, reactionsTo(isCodeSpent));
  }

  const activate = useSafeRequest((handle: string) =>
    call(loginApi.activate, { ...proof, ValidateRegCode: handle }),
  );

  async function activeAction(handle: string, isStillThere: IsStillThere) {
    // Marked before the request, so that a login made while it runs is noticed.
    const isOvertaken = markSession();
    const login = await activate(handle);
    if (await isOvertaken()) return;
    if (login.ok) await completeLogin(login.data);
    // An earlier request without an answer has probably activated the account: the user can log in by password.
    else if (!hasNoAnswer(login) && activate.mayBeDone && isStillThere()) backToLogin(key);
  }

  const confirm = useSubmitLock((isStillThere) =>
    isFilled(ValidateRegCode) ? activeAction(ValidateRegCode, isStillThere) : loginAction(isStillThere),
  );

  // The resend button is off during the countdown and also while a sending is under way, before
  // the countdown has started.
  return {
    code,
    setCode,
    confirm,
    resendButton: { label, disabled: running || resend.busy, onPress: resend },
    lockAlert: { lock, onClose: () => setLock(undefined) },
    cancellationAlert: cancellation.alert,
  };
}
