/*
 * Creates an account from a proved phone number, a new password and an optional referral code,
 * then logs the user in. A submit checks the referral code, encrypts the password, gathers the
 * channel report and sends the registration. Between these waits it asks whether the screen is
 * still there and whether another login has overtaken it. A refusal that follows an unanswered
 * attempt leads back to the login.
 */
import { useState } from 'react';
import { loginApi } from '#/core/api/login/login';
import { referralApi } from '#/core/api/tg/referral';
import { ClientType } from '#/core/constants/build';
import { NewUserRegistration } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { completeLogin } from '#/core/login/completeLogin';
import { encryptPassword } from '#/core/login/encryptPassword';
import { navigationRef } from '#/core/navigation/navigationRef';
import type { RootStackParams, ScreenProps } from '#/core/navigation/routes';
import { channelReport } from '#/core/reports/channelReport';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { markSession } from '#/core/session/tokens';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { backToLogin } from './parts/backToLogin';
import { FormField, PasswordField } from './parts/FormField';
import { FormPage } from './parts/FormPage';
import { MIN_PASSWORD_LENGTH } from './parts/limits';
import { filled } from './parts/optionalFields';
import { SubmitButton } from './parts/SubmitButton';

async function setNewPassword(
  params: RootStackParams['SetLoginPassword'],
  password: string,
  RegCode: string,
) {
  // Taken before the first wait, so that a login made during the encryption, the report or the
  // request is noticed below.
  const isOvertaken = markSession();
  const Password = await encryptPassword(password);
  // Without an encrypted password nothing is sent, and the caller stops at the `undefined`.
  if (!Password) return undefined;
  const installation = await channelReport();

  const hideLoading = ToastUtil.showLoading();
  const login = await call(loginApi.register, {
    PhoneNo: params.phone,
    ClientType,
    EncryptCode: params.encryptCode,
    Password,
    RegCode,
    EncryptPhoneNume: params.phoneCode,
    ...installation,
    BindingId: filled(params.BindingId),
    UnionId: filled(params.UnionId),
  });
  // Completing now would replace the newer session. The caller gets `undefined` and does nothing
  // more.
  if (await isOvertaken()) return void hideLoading();
  // Pass the navigation container: this screen has closed by the time the listener navigates.
  if (login.ok && (await completeLogin(login.data))) appEvents.emit(NewUserRegistration, navigationRef);
  return login;
}

/** Registers a phone number that has been proved, and has no account yet. */
export function SetLoginPassword({ route }: ScreenProps<'SetLoginPassword'>) {
  const [password, setPassword] = useState('');
  const [referral, setReferral] = useState('');
  // The wrapper remembers a send that got no answer, which `mayBeDone` reports below.
  const register = useSafeRequest(setNewPassword);

  const loginAction = useSubmitLock(async (isStillThere) => {
    // A blank referral skips the lookup. A filled one that the lookup refuses ends the submit
    // before anything is registered.
    if (isFilled(referral) && !(await call(referralApi.exists, { number: referral })).ok) return;
    // The user may have left during the lookup, and must not be registered after that.
    if (!isStillThere()) return;
    const login = await register(route.params, password, referral);
    // Past this line the service has clearly refused. After no answer the user stays here and can
    // press again.
    if (!login || login.ok || hasNoAnswer(login)) return;
    // An earlier request without an answer has probably created the account, with the password that it sent.
    if (register.mayBeDone) backToLogin(route.key);
  });

  return (
    <FormPage
      title="设置登录密码"
      notice="该手机号尚未注册，请在下方设置登录密码后，系统将自动为您创建一个手机账户。"
    >
      <PasswordField
        label="登录密码"
        placeholder="请设置登录密码，6-20个字符"
        autoComplete="new-password"
        value={password}
        onChangeText={setPassword}
      />
      <FormField
        label="推荐码"
        placeholder="输入推荐码可获得推广员奖励，可不填"
        maxLength={8}
        value={referral}
        onChangeText={setReferral}
      />
      <SubmitButton
        label="注册并登录"
        enabled={password.length >= MIN_PASSWORD_LENGTH}
        submit={loginAction}
      />
    </FormPage>
  );
}
