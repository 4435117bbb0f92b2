/*
 * Sets the new password with the proof that an earlier screen collected, then returns to the
 * login. `resetPwd` compares the two texts, encrypts the password and calls `reset`, which picks
 * the endpoint by the kind of proof. After a success `isProofSpent` keeps the button off until the
 * delayed return.
 */
import { useState } from 'react';
import { findPwdApi } from '#/core/api/login/findPwd';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { encryptPassword } from '#/core/login/encryptPassword';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { backToLogin } from '#/screens/login/parts/backToLogin';
import { FormField } from '#/screens/login/parts/FormField';
import { FormPage } from '#/screens/login/parts/FormPage';
import { MAX_PASSWORD_LENGTH, MIN_PASSWORD_LENGTH } from '#/screens/login/parts/limits';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';

const RETURN_DELAY_MS = 2000;
/**
 * Turns off the field's own clear icon in favour of the native iOS one, which shows only during
 * editing.
 */
const MASKED = {
  secureTextEntry: true,
  autoComplete: 'new-password',
  maxLength: MAX_PASSWORD_LENGTH,
  clears: 'never',
  clearButtonMode: 'while-editing',
} as const;

/** The last step of every recovery. */
export function FindPasswordSetNewPassword({ route }: ScreenProps<'FindPasswordSetNewPassword'>) {
  // Callers fill in different parts: `FindPassword` passes a code and a phone,
  // `FindPasswordVerify` only a code. Card recovery is read from `isByCard` and `token`.
  const { isByCard = false, token = '', FindPwdVerfyCode = '', FindAccountyCode = '' } = route.params ?? {};
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const [isProofSpent, setProofSpent] = useState(false);
  const timeout = useTimeout();

  // Both calls are quiet because `resetPwd` shows the failures itself.
  const reset = useSafeRequest((Pwd: string) =>
    isByCard
      ? call(findPwdApi.resetByNetworkCard, { Pwd, token }, { quiet: true })
      : call(
          findPwdApi.reset,
          { Pwd, VerifyCode: FindPwdVerfyCode, PhoneNo: FindAccountyCode },
          { quiet: true },
        ),
  );

  const resetPwd = useSubmitLock(async () => {
    if (password !== repeated) return ToastUtil.showText('两次输入密码不一致');
    const Pwd = await encryptPassword(password);
    // Nothing has been sent yet, so the proof can still be used.
    if (!Pwd) return;

    const answer = await reset(Pwd);
    if (!answer.ok) {
      // The user stays on the form, with the plain failure, if this request got no answer or no
      // earlier one is in doubt.
      if (hasNoAnswer(answer) || !reset.mayBeDone) return toastFailure(answer);
      // A proof works once. The earlier request without an answer has probably used it, and set the password.
      ToastUtil.showText('新密码可能已经生效，如未生效请重新验证');
      return backToLogin(route.key);
    }
    // The screen stays open for two more seconds, and a second press would send the used proof
    // again.
    setProofSpent(true);
    ToastUtil.showText('密码重置成功！');
    timeout.start(() => backToLogin(route.key), RETURN_DELAY_MS);
  });

  // The shorter text decides: lengths 8 and 5 give 5, below 6, so the button is off. Texts that
  // differ do not turn it off; `resetPwd` reports them.
  const isComplete = Math.min(password.length, repeated.length) >= MIN_PASSWORD_LENGTH;

  return (
    <FormPage title="找回密码">
      <FormField
        {...MASKED}
        label="新的登录密码"
        placeholder="请输入新的登录密码，6-20位字符"
        value={password}
        onChangeText={setPassword}
      />
      <FormField
        {...MASKED}
        label="再次输入登录密码"
        placeholder="请再次输入登录密码"
        value={repeated}
        onChangeText={setRepeated}
      />
      <SubmitButton label="下一步" enabled={isComplete && !isProofSpent} submit={resetPwd} />
    </FormPage>
  );
}
