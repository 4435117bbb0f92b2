/*
 * Sends a code to the typed phone number, tests it, and opens the screen for the new password.
 * `send` starts the countdown that labels and blocks the code button, while `verifyCode` runs from
 * the submit button once `isCanClick` allows it. The two have separate locks, so sending a code
 * does not mark the submit button as busy.
 */
import { useState } from 'react';
import { useSmsSender } from '#/components/captcha/useSmsSender';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { CodePurpose } from '#/core/api/login/codes';
import { findPwdApi } from '#/core/api/login/findPwd';
import { type ResendLabels, useResendCountdown } from '#/core/captcha/useResendCountdown';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { mobilePhoneValidate } from '#/core/validation/contact';
import { hasLength } from '#/core/validation/texts';
import { FormField } from '#/screens/login/parts/FormField';
import { FormPage } from '#/screens/login/parts/FormPage';
import { CODE_LENGTH, PHONE_LENGTH } from '#/screens/login/parts/limits';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';

const LABELS: ResendLabels = {
  first: '获取验证码',
  waiting: (seconds) => `验证码已发送${seconds}s`,
  again: '重新获取',
};

/**
 * The field takes up to 20 characters, so the length of 11 is checked here as well as the format.
 */
const isCanClick = (phone: string, code: string) =>
  phone.length === PHONE_LENGTH && mobilePhoneValidate(phone) && hasLength(code, CODE_LENGTH, CODE_LENGTH);

/** Recovery by the phone that is bound to the account. */
export function FindPassword() {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const sendCode = useSmsSender(CodePurpose.Recovery);
  // Tied to `phone`, the number now in the field.
  const countdown = useResendCountdown(LABELS, phone);

  const send = useSubmitLock(async () => {
    // The code button is not disabled for a bad number, so the check happens on the press.
    if (!mobilePhoneValidate(phone)) return ToastUtil.showText('手机号码格式不正确');
    // The countdown starts only after a successful send. `phone` is still the number from the
    // press, even if the field has changed during the wait.
    if (await sendCode(phone)) countdown.handleCodeButtonText(undefined, phone);
  });

  const verifyCode = useSubmitLock(async (isStillThere) => {
    const tested = await call(findPwdApi.testPhoneCode, { PhoneNo: phone, VerifyCode: code });
    // An answer can be ok and still have a falsy `data`; the user then stays here.
    if (!tested.ok || !tested.data || !isStillThere()) return;
    // The next screen sends both values again with the new password, the phone as `PhoneNo` and
    // the code as `VerifyCode`.
    navigateTo('FindPasswordSetNewPassword', { FindPwdVerfyCode: code, FindAccountyCode: phone });
  });

  return (
    <FormPage title="找回密码">
      <FormField
        label="绑定手机号"
        placeholder="请输入绑定手机号"
        keyboardType="number-pad"
        autoComplete="tel"
        digits="phone"
        maxLength={20}
        value={phone}
        onChangeText={setPhone}
      />
      <FormField
        label="验证码"
        placeholder="请输入手机验证码"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        digits="number"
        maxLength={CODE_LENGTH}
        value={code}
        onChangeText={setCode}
      >
        <SendCodeButton label={countdown.label} disabled={countdown.running || send.busy} onPress={send} />
      </FormField>
      <SubmitButton label="下一步" enabled={isCanClick(phone, code)} submit={verifyCode} />
    </FormPage>
  );
}
