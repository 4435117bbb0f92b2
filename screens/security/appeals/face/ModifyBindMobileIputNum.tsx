import { useState } from 'react';
import { PageButton } from '#/components/controls/PageButton';
import { RuledCard } from '#/components/layout/RuledCard';
import { faceAppealApi } from '#/core/api/exception/faceAppeal';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { type Failure, hasNoAnswer, mayBeDone } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { mobilePhoneValidate } from '#/core/validation/contact';
import { CommonUtils } from '#/core/validation/emptiness';
import { vercode } from '#/core/validation/texts';
import { CommonInput } from '#/screens/security/appeals/form/CommonInput';
import { SIDE } from '#/screens/security/appeals/form/measures';
import { NewPhoneCode } from '#/screens/security/appeals/form/NewPhoneCode';
import { announceChange } from '#/screens/security/parts/announceChange';
import { FaceAppealPage } from './FaceAppealPage';

const THROTTLE_MS = 1000;

/** After the face check: takes the new phone, and the code that was sent to it. */
export function ModifyBindMobileIputNum({ route }: ScreenProps<'ModifyBindMobileIputNum'>) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const changePhone = useSafeRequest((NewMobileNum: string, VerifyCode: string) =>
    call(faceAppealApi.changePhone, { NewMobileNum, VerifyCode, Token: route.params.token }, { quiet: true }),
  );

  /**
   * Shows why the change failed. After a lost answer, the phone may have been changed. Says so at once if the user has
   * left, or else when the next press is refused.
   */
  function explain(failure: Failure, isStillThere: IsStillThere) {
    const isDoubtful = mayBeDone(failure) ? !isStillThere() : changePhone.mayBeDone;
    if (isDoubtful) ToastUtil.showText('可能已经换绑成功，请用新手机号登录');
    else toastFailure(failure);
  }

  const submitMobileChange = useSubmitLock(async (isStillThere) => {
    if (!vercode(code)) return ToastUtil.showText('验证码格式错误');
    if (!mobilePhoneValidate(phone)) return ToastUtil.showText('手机号格式错误');
    const changed = await changePhone(phone, code);
    if (!changed.ok) explain(changed, isStillThere);
    // The first refusal after a lost answer may be about the used-up proof. Later refusals are shown as they are.
    if (!hasNoAnswer(changed)) changePhone.forget();
    // The user may be logged out here. If logged in, reload the phone wherever it shows.
    if (await LoginTool.getRefreshToken()) announceChange(changed);
    if (!changed.ok || !changed.data) return;
    NavigationHelper.replaceNextComponent(route.key, 'ModifyMobileSucces', '手机换绑', { moblie: phone });
  });
  const submit = useThrottledPress(submitMobileChange, THROTTLE_MS);

  return (
    <FaceAppealPage>
      <RuledCard inset={SIDE}>
        <CommonInput
          title="新手机号码"
          placeholder="请输入您要绑定的新手机号码"
          isPhoneNum
          isShowClear
          keytype="phone-pad"
          callBackText={setPhone}
        />
        <NewPhoneCode phone={phone} isShowClear callBackText={setCode} />
      </RuledCard>
      <PageButton
        label="提交"
        disabled={[phone, code].some(CommonUtils.isEmpty)}
        busy={submitMobileChange.busy}
        onPress={submit}
      />
    </FaceAppealPage>
  );
}
