/*
 * Looks up how an account can be recovered and passes the result to `FindPasswordChooseWay`. A
 * submit must pass the captcha before `getWays` sends the account name. The next screen gets the
 * ways already filtered, together with the code that identifies this lookup in later requests.
 */
import { useState } from 'react';
import { useCaptchaGate } from '#/components/captcha/useCaptchaGate';
import type { CaptchaResult } from '#/core/api/captcha';
import { loginCaptchaApi } from '#/core/api/login/captcha';
import { findPwdApi } from '#/core/api/login/findPwd';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { AccountField } from '#/screens/login/parts/FormField';
import { FormPage } from '#/screens/login/parts/FormPage';
import { MIN_ACCOUNT_LENGTH } from '#/screens/login/parts/limits';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { offeredWays } from '#/screens/login/proof/proof';

/** Recovery by account name begins by looking up the account's bindings. */
export function FindPasswordFirst() {
  const [account, setAccount] = useState('');
  const captcha = useCaptchaGate();

  // `solved` may be undefined even after a pass; the request then has no captcha values.
  async function getWays(isStillThere: IsStillThere, solved: CaptchaResult | undefined) {
    const found = await call(findPwdApi.ways, {
      UserName: account,
      VerifyType: '2',
      randstr: solved?.randstr,
      ticket: solved?.ticket,
    });
    if (!found.ok || !isStillThere()) return;
    // Tests the unfiltered list, so the message appears only for an account without a single way.
    if (!found.data?.Ways?.length) return ToastUtil.showText('账户未激活，无法找回密码');
    // With a phone (4) and an e-mail address (5) bound, only the phone is left.
    const datas = offeredWays(found.data.Ways);
    if (datas.length > 0) navigateTo('FindPasswordChooseWay', { code: found.data.FindPwdWayCode, datas });
  }

  // The lock covers the captcha and the lookup together, so both belong to one submit.
  const submit = useSubmitLock(async (isStillThere) => {
    const passed = await captcha.pass(loginCaptchaApi.config);
    if (passed) await getWays(isStillThere, passed.result);
  });

  return (
    <FormPage title="找回密码">
      <AccountField value={account} onChangeText={setAccount} />
      <SubmitButton label="下一步" enabled={account.length >= MIN_ACCOUNT_LENGTH} submit={submit} />
    </FormPage>
  );
}
