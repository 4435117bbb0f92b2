import { useState } from 'react';
import { CommonInputPwd } from '#/components/inputs/CommonInputPwd';
import { RuledCard } from '#/components/layout/RuledCard';
import { BindingRefusal } from '#/core/api/thirdbind/bindingSteps';
import { space } from '#/core/constants/theme';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { toastSoon } from '#/core/request/failures';
import { hasNoAnswer, mayBeDone } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { Helper } from '#/core/validation/emptiness';
import { announceChange } from '#/screens/security/parts/announceChange';
import { NextStepButton, StepPage } from '#/screens/security/steps/frame/StepPage';
import { finishStep } from '#/screens/security/steps/success/finishStep';
import { PwdStrengthIndicator } from './PwdStrengthIndicator';
import { passwordOf } from './passwords';

const LONGEST = 20;
const MAY_BE_SET = '新密码可能已经生效，如未生效请重新验证';

/** Step 2: the new password, twice. */
export function InputPwdAndVerify({ route: { key, params = {} } }: ScreenProps<'InputPwdAndVerify'>) {
  const { title, businessType, operateType = 'Change', verifyWay } = params;
  const { placeholder, repeatPlaceholder, autoComplete, isRight, wrong, ...actions } = passwordOf(params);
  const words = actions[operateType];
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const save = useSafeRequest(actions.save);

  async function submit(isStillThere: IsStillThere) {
    if (password !== repeated) return ToastUtil.showText('两次密码输入不一致');
    if (!isRight(password)) return ToastUtil.showText(wrong);
    const saved = await save(password, params);
    if (mayBeDone(saved) && !isStillThere()) toastSoon(MAY_BE_SET);
    if (announceChange(saved)) {
      // A changed login password ends the session, so the last step opens even if the user has left.
      const endsSession = businessType === 'LoginPwd' && operateType === 'Change';
      finishStep(key, { title, businessType, operateType, verifyWay }, endsSession || isStillThere());
    } else if (!hasNoAnswer(saved) && saved.code === BindingRefusal.StaleProof) {
      // A proof works once. An earlier request without an answer has probably used it, and set the password.
      ToastUtil.showText(save.mayBeDone ? MAY_BE_SET : '身份验证失效！需要重新验证');
      closeScreen(key);
    }
  }

  return (
    <StepPage flow={params} step={2}>
      <RuledCard inset={space.lg}>
        <CommonInputPwd
          title={words.title}
          placeholder={placeholder}
          maxLength={LONGEST}
          autoComplete={autoComplete}
          onSavePwd={setPassword}
        />
        <PwdStrengthIndicator title="密码强度" inputPwd={password} active />
        <CommonInputPwd
          title={words.repeatTitle}
          placeholder={repeatPlaceholder}
          autoComplete={autoComplete}
          onSavePwd={setRepeated}
        />
      </RuledCard>
      <NextStepButton enabled={!Helper.isEmpty(password) && !Helper.isEmpty(repeated)} onPress={submit} />
    </StepPage>
  );
}
