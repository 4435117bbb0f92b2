import { useState } from 'react';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { SendCodeToBindedWay } from '#/components/inputs/SendCodeToBindedWay';
import { RuledCard } from '#/components/layout/RuledCard';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { CODE_SPENT, useSpentCodes } from '#/core/captcha/useSpentCodes';
import { space } from '#/core/constants/theme';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { pushScreen } from '#/core/navigation/navigate';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import { isRefused, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { NextStepButton, StepPage } from '#/screens/security/steps/frame/StepPage';
import { CODE_LENGTH, CODE_NAMES, complaintAbout, type IdentityProof } from './identityProof';

interface IdentityStepProps {
  /** What the screen was opened with; the next one gets it too, with the token. */
  params: VerifyStepParams & { title?: string };
  purpose: string;
  /** Whether the user must also enter the name and identity number of the account's holder. */
  asksHolder?: boolean;
  /** The first row's title. Without one, the row also says whether the code goes by phone or e-mail. */
  addressTitle?: string;
  /** Requests the token with a proof that has passed the format checks. A refusal is shown here. */
  prove: (proof: IdentityProof, way: SendWay) => Promise<Outcome<{ Token?: string | null } | null>>;
  next: 'InputNewPhoneAndVerify' | 'InputEmailAndVerify' | 'InputPwdAndVerify';
}

const NO_PROOF: IdentityProof = { code: '', name: '', idNumber: '' };

/** Step 1 of a guarded change. A code to the bound phone or e-mail proves who the user is. */
export function IdentityStep({
  params,
  purpose,
  asksHolder = false,
  addressTitle,
  prove,
  next,
}: IdentityStepProps) {
  const way = params.verifyWay === 'ByEmail' ? SendWay.Email : SendWay.Phone;
  const codeName = CODE_NAMES[way];
  const [proof, setProof] = useState(NO_PROOF);
  const isSpent = useSpentCodes();
  const change = (field: keyof IdentityProof) => (text: string) =>
    setProof((former) => ({ ...former, [field]: text }));

  async function verify(isStillThere: IsStillThere) {
    const complaint = complaintAbout(proof, { way, asksHolder });
    if (complaint) return ToastUtil.showText(complaint);
    const proved = await prove(proof, way);
    if (isRefused(proved)) ToastUtil.showText(proved.message);
    if (isSpent(proof.code, proved)) ToastUtil.showText(CODE_SPENT);
    const token = proved.ok && proved.data?.Token;
    if (!token) return;
    // A code works once, so a user who comes back needs a new one.
    change('code')('');
    if (isStillThere()) pushScreen(next, { ...params, token });
  }

  return (
    <StepPage flow={params} step={1}>
      <RuledCard inset={space.lg}>
        {addressTitle === undefined ? (
          <CommonInputItem title="验证方式" content={codeName} subContent={params.remark} canEdit={false} />
        ) : (
          <CommonInputItem title={addressTitle} content={params.remark} canEdit={false} />
        )}
        <SendCodeToBindedWay
          title={codeName}
          way={way}
          purpose={purpose}
          code={proof.code}
          onSaveVerifyCode={change('code')}
        />
        {asksHolder && (
          <CommonInputItem
            title="您的真实姓名"
            placeholder="请输入您的真实姓名"
            content={proof.name}
            onSaveText={change('name')}
          />
        )}
        {asksHolder && (
          <CommonInputItem
            title="身份证号码"
            placeholder="请输入18位身份证号码"
            content={proof.idNumber}
            onSaveText={change('idNumber')}
          />
        )}
      </RuledCard>
      <NextStepButton enabled={proof.code.length === CODE_LENGTH} onPress={verify} />
    </StepPage>
  );
}
