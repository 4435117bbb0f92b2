/*
 * Turns an account name and a password into a login, and gives the screen its field props, submit
 * action and two alerts. A submit goes through the agreement, then the captcha, then `getToken`,
 * which encrypts the password and sends the request. A success ends in `completeLogin`. A failure
 * goes to `routeFailure` with `reactions`, which answer three codes by setting `lock` or by
 * pushing another screen.
 */
import { useState } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import type { CaptchaResult } from '#/core/api/captcha';
import { loginCaptchaApi } from '#/core/api/login/captcha';
import { CodePurpose, PasswordLoginCode } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { ClientType } from '#/core/constants/build';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { completeLogin } from '#/core/login/completeLogin';
import { encryptPassword } from '#/core/login/encryptPassword';
import { type AccountLock, lockOf, type Reactions, routeFailure } from '#/core/login/failures';
import { useCancellation } from '#/core/login/useCancellation';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { MIN_ACCOUNT_LENGTH, MIN_PASSWORD_LENGTH } from '#/screens/login/parts/limits';
import { trustedDevice } from '#/screens/login/parts/trustedDevice';
import type { Agreement } from './useAgreement';

export function usePasswordLogin(agreement: Agreement) {
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  const [lock, setLock] = useState<AccountLock>();
  const captcha = useCaptchaGate();
  const cancellation = useCancellation();

  // Built on each render, so the second step gets the account as it was when the login was
  // submitted.
  const reactions: Reactions = {
    [PasswordLoginCode.Locked]: (data) => setLock(lockOf(data)),
    [PasswordLoginCode.SecondStep]: ({ AuthTwoPageCode = '' }) =>
      NavigationHelper.pushNextComponent('LoginVerifyChooseWay', '', { code: AuthTwoPageCode, account }),
    [PasswordLoginCode.Inactive]: ({ ValidateRegCode }) =>
      NavigationHelper.pushNextComponent('ThirdLoginBindPhone', '', {
        Purpose: CodePurpose.Activation,
        ValidateRegCode,
      }),
  };

  async function getToken(solved: CaptchaResult | undefined) {
    const [Password, MfaRMId] = await Promise.all([encryptPassword(password), trustedDevice.idFor(account)]);
    // Without an encrypted password nothing is sent, and `loginAction` ends quietly.
    if (!Password) return undefined;

    // The request is built in a callback because `cancellation` supplies the `ConfirmToken`.
    return cancellation.send((ConfirmToken) =>
      call(
        loginApi.byUserName,
        {
          ClientType,
          Password,
          UserName: account,
          graphicVerifyCodeTypeForCommon: '2',
          MfaRMId,
          IsWap: device.os === 'web' || undefined,
          Randstr: solved?.randstr,
          Ticket: solved?.ticket,
          ConfirmToken,
        },
        { quiet: true },
      ),
    );
  }

  const loginAction = useSubmitLock(async (isStillThere) => {
    // Comes first, so that nobody solves a captcha only to be asked for the agreement.
    if (!agreement.pass()) return;
    const passed = await captcha.pass(loginCaptchaApi.config);
    const login = passed && (await getToken(passed.result));
    // `login` is falsy after a captcha that was not passed or a missing `Password`, and then
    // neither branch runs. A success is completed without asking `isStillThere`, but a failure may
    // open a screen, so it must ask.
    if (login?.ok) await completeLogin(login.data);
    else if (login && isStillThere()) routeFailure(login, reactions);
  });

  return {
    accountField: { value: account, onChangeText: setAccount },
    passwordField: { value: password, onChangeText: setPassword },
    isComplete: account.length >= MIN_ACCOUNT_LENGTH && password.length >= MIN_PASSWORD_LENGTH,
    loginAction,
    lockAlert: { lock, onClose: () => setLock(undefined) },
    cancellationAlert: cancellation.alert,
  };
}
