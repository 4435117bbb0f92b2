/*
 * Recovers a password with a user name and the identity app. A submit checks the name, passes the
 * captcha, fetches the app's configuration and opens the app. The app's proof is then sent with
 * the name, and the returned token opens the screen for a new password. The lock covers the work
 * before and after the visit to the app, but not the visit itself, so a user can start a newer
 * attempt that supersedes the older.
 */
import { useState } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import type { CaptchaResult } from '#/core/api/captcha';
import { loginCaptchaApi } from '#/core/api/login/captcha';
import { findPwdApi, type NetworkCardConfig } from '#/core/api/login/findPwd';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { type IsStillThere, useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { validateUsername } from '#/core/validation/texts';
import { FormField } from '#/screens/login/parts/FormField';
import { FormPage } from '#/screens/login/parts/FormPage';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { askIdentityApp, type VouchedIdentity } from './identityApp';

/** Recovery without any code: the national network identity app vouches for the account's holder. */
export function FindPwdByIdCard() {
  const [userName, setUserName] = useState('');
  // Read after the app has answered, so that the request takes the name from the field at that
  // moment.
  const latestUserName = useStableCallback(() => userName);
  const captcha = useCaptchaGate();
  const attempt = useLatest();
  // One lock for both halves of an attempt, which therefore can't overlap with each other or with
  // another press.
  const withLock = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  async function getCardConfig(isStillThere: IsStillThere) {
    const config = await call(findPwdApi.networkCardConfig, {});
    // An empty configuration becomes `{}`, because `undefined` tells the caller to stop.
    return config.ok && isStillThere() ? (config.data ?? {}) : undefined;
  }

  async function checkNetworkCard(
    isStillThere: IsStillThere,
    identity: VouchedIdentity,
    solved: CaptchaResult | undefined,
  ) {
    // The captcha's result goes into `Randstr` and `Ticket`, which stay `undefined` if there was
    // nothing to solve.
    const checked = await call(findPwdApi.checkNetworkCard, {
      ...identity,
      UserName: latestUserName(),
      GraphicVerifyCode: '',
      graphicVerifyCodeTypeForCommon: '',
      VerifyCodeGuid: '',
      Randstr: solved?.randstr,
      Ticket: solved?.ticket,
    });
    if (!checked.ok || !isStillThere()) return;
    navigateTo('FindPasswordSetNewPassword', { token: checked.data?.Token ?? '', isByCard: true });
  }

  /** Doesn't lock the button while waiting, since the identity app may never answer. Only the last attempt counts. */
  async function openIdentityApp(
    isStillThere: IsStillThere,
    { OrgId, AppId }: NetworkCardConfig,
    solved: CaptchaResult | undefined,
  ) {
    // A later press begins a newer attempt, and then this one's `isAwaited()` turns false.
    const isAwaited = attempt.begin();
    const identity = await askIdentityApp(OrgId, AppId);
    // The answer is dropped if the app didn't vouch, a newer attempt exists or the user has left.
    if (identity && isAwaited() && isStillThere())
      await withLock(() => checkNetworkCard(isStillThere, identity, solved));
  }

  async function next(isStillThere: IsStillThere) {
    if (!isFilled(userName)) return ToastUtil.showText('请输入您的Vel用户名');
    if (!validateUsername(userName)) return ToastUtil.showText('用户名格式有误');
    const passed = await captcha.pass(loginCaptchaApi.config);
    const config = passed && (await getCardConfig(isStillThere));
    // Not awaited: `next` must return to release the lock while the app is open.
    if (config) void openIdentityApp(isStillThere, config, passed.result);
  }
  // Gives the button a function without arguments. `busy` is copied again at each render, which
  // keeps it current.
  const submit = Object.assign(() => withLock(next), { busy: withLock.busy });

  return (
    <FormPage title="找回密码">
      <FormField
        label="用户名"
        placeholder="请输入Vel用户名"
        autoComplete="username"
        value={userName}
        onChangeText={setUserName}
      />
      <SubmitButton label="下一步" enabled={isFilled(userName)} submit={submit} />
    </FormPage>
  );
}
