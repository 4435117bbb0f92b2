import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { RuledCard } from '#/components/layout/RuledCard';
import { BINDING_PURPOSES } from '#/core/api/thirdbind/bindingSteps';
import { space } from '#/core/constants/theme';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import { hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { isInteger } from '#/core/validation/texts';
import { CommonSendCodeItem } from '#/screens/security/code-sender/CommonSendCodeItem';
import { announceChange } from '#/screens/security/parts/announceChange';
import { NextStepButton, StepPage } from '#/screens/security/steps/frame/StepPage';
import { finishStep } from '#/screens/security/steps/success/finishStep';
import { NEW_ADDRESSES } from './newAddresses';

const CODE_LENGTH = 6;

interface NewAddressStepProps {
  kind: 'Phone' | 'Email';
  params: VerifyStepParams & { title?: string };
  /** Does not show the refusals for which this screen has texts. */
  bind: (address: string, code: string) => Promise<Outcome<{ BindingId?: string | null } | null>>;
}

/** Shows this screen's text for a refusal. If there is none, the request layer has shown the service's. */
function explain(refusal: string | undefined) {
  if (!refusal) return;
  ToastUtil.hideAllTips();
  ToastUtil.showText(refusal);
}

/** Step 2 of binding a phone or an e-mail: the new phone or e-mail, and a code that was sent there. */
export function NewAddressStep({ kind, params, ...step }: NewAddressStepProps) {
  const { key } = useRoute();
  const { title, verifyWay, operateType = 'Change' } = params;
  const { codeTitle, sendWay, isRight, wrong, keyboardType, digits, maxLength, ...rules } =
    NEW_ADDRESSES[kind];
  const words = rules[operateType];
  const [address, setAddress] = useState('');
  const [code, setCode] = useState('');
  const bind = useSafeRequest(step.bind);

  async function submit(isStillThere: IsStillThere) {
    if (!isRight(address)) return ToastUtil.showText(wrong);
    if (!isInteger(code, CODE_LENGTH, CODE_LENGTH)) return ToastUtil.showText(`${codeTitle}格式错误`);
    const bound = await bind(address, code);
    announceChange(bound);
    if (hasNoAnswer(bound)) return;
    if (!bound.ok) {
      // The earlier request without an answer has probably used up the proof, and bound the phone or e-mail.
      const isDoubtful = bind.mayBeDone && bound.code in words.refusals;
      return explain(isDoubtful ? '可能已经绑定成功，请返回查看' : words.refusals[bound.code]);
    }
    const bindingId = bound.data?.BindingId ?? undefined;
    finishStep(key, { title, businessType: kind, operateType, verifyWay, bindingId }, isStillThere());
  }

  return (
    <StepPage flow={{ businessType: kind, operateType }} step={2}>
      <RuledCard inset={space.lg}>
        <CommonInputItem
          title={words.title}
          placeholder={words.placeholder}
          keyboardType={keyboardType}
          digits={digits}
          maxLength={maxLength}
          content={address}
          onSaveText={(text) => {
            setAddress(text);
            // The lost answer was about the former phone or e-mail, so it explains no refusal of the new one.
            bind.forget();
          }}
        />
        <CommonSendCodeItem
          title={codeTitle}
          phoneNum={address}
          needCheckPhoneNum
          sendWay={sendWay}
          purpose={BINDING_PURPOSES[kind][operateType]}
          code={code}
          saveVerifyCode={setCode}
        />
      </RuledCard>
      <NextStepButton enabled={isFilled(address) && code.length === CODE_LENGTH} onPress={submit} />
    </StepPage>
  );
}
