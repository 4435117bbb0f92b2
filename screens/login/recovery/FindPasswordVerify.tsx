/*
 * Proves the chosen binding with a code, and for e-mail with the holder's identity, then opens the
 * screen for the new password. `useProofForm` holds the texts and checks their format before it
 * calls `verifyAction`, which has the server test them.
 */
import { BoundWay, CodePurpose } from '#/core/api/login/codes';
import { findPwdApi } from '#/core/api/login/findPwd';
import { loginCodesApi } from '#/core/api/thirdbind/loginCodes';
import { CODE_SPENT, useSpentCodes } from '#/core/captcha/useSpentCodes';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { isRefused } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { FormPage, Highlight } from '#/screens/login/parts/FormPage';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { ProofFields } from '#/screens/login/proof/ProofFields';
import type { Proof } from '#/screens/login/proof/proof';
import { useProofForm } from '#/screens/login/proof/useProofForm';

export function FindPasswordVerify({ route }: ScreenProps<'FindPasswordVerify'>) {
  const { bindId, way, code } = route.params;
  const isSpent = useSpentCodes();
  // Shared by sending and testing, so that a code is tested for the same lookup and way it was
  // requested for.
  const attempt = { FindPwdWayCode: code, Way: way };

  async function verifyAction({ code: VerifyCode, IdCardNo, RealName }: Proof, isStillThere: IsStillThere) {
    ToastUtil.showLoading();
    const proof = { ...attempt, VerifyCode, IdCardNo, RealName };
    // Quiet, because the lines below choose the message.
    const tested = await call(findPwdApi.testWayCode, proof, { quiet: true });
    if (isRefused(tested)) ToastUtil.showText(tested.message);
    // Asked for failures too, so this must stay above the return.
    if (isSpent(VerifyCode, tested)) ToastUtil.showText(CODE_SPENT);
    if (!tested.ok) return;
    ToastUtil.hideAllTips();
    // A code works once, so a user who comes back needs a new one.
    form.change('code')('');
    // The code is cleared even if the user has left, but only a user who is still there is moved
    // on. `FindPwdVerfyCode` comes from the answer and is not the typed code.
    if (isStillThere())
      navigateTo('FindPasswordSetNewPassword', { FindPwdVerfyCode: tested.data?.FindPwdVerfyCode });
  }

  // `verifyAction` uses `form` before this line declares it. That works because it runs on a
  // submit, after the render has finished.
  const form = useProofForm({
    way,
    getCodeAction: () => call(loginCodesApi.forRecovery, { Purpose: CodePurpose.Recovery, ...attempt }),
    verifyAction,
  });

  return (
    <FormPage
      title="找回密码"
      subtitle={
        <>
          {way === BoundWay.Phone ? '绑定手机：' : '绑定邮箱：'}
          <Highlight>{bindId}</Highlight>， 点击获取验证码，进行身份验证。
        </>
      }
    >
      <ProofFields form={form} isCodeClearable />
      <SubmitButton label="下一步" enabled={form.entry.enabled} submit={form.submit} />
    </FormPage>
  );
}
