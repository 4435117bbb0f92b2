import { useState } from 'react';
import { PageButton } from '#/components/controls/PageButton';
import { RuledCard } from '#/components/layout/RuledCard';
import { faceAppealApi } from '#/core/api/exception/faceAppeal';
import { useDeed } from '#/core/hooks/useDeed';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { type Failure, isUnheard, mayBeDone } from '#/core/request/outcome';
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

/** The face check has been passed: the new phone, and the code that proves it. */
export function ModifyBindMobileIputNum({ route }: ScreenProps<'ModifyBindMobileIputNum'>) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const changePhone = useDeed((NewMobileNum: string, VerifyCode: string) =>
    call(faceAppealApi.changePhone, { NewMobileNum, VerifyCode, Token: route.params.token }, { quiet: true }),
  );

  /** Whoever leaves before the answer is lost reads at once what may have been done, others from the next refusal. */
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
    // One refusal may be about the spent proof, and the next speaks for itself.
    if (!isUnheard(changed)) changePhone.forget();
    // Nobody need be logged in here, but whoever is sees the new phone wherever they look.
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
