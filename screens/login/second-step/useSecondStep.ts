import { useState } from 'react';
import { BoundWay, CodePurpose } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { loginCodesApi } from '#/core/api/thirdbind/loginCodes';
import { ClientType } from '#/core/constants/build';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { completeLogin } from '#/core/login/completeLogin';
import { routeFailure } from '#/core/login/failures';
import { useCancellation } from '#/core/login/useCancellation';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { trustedDevice } from '#/screens/login/parts/trustedDevice';
import type { Proof } from '#/screens/login/proof/proof';
import { useProofForm } from '#/screens/login/proof/useProofForm';

const Purpose = CodePurpose.SecondStep;

export function useSecondStep({ code, account, way }: RootStackParams['LoginVerifySecondStep']) {
  const [isTrusted, setTrusted] = useState(true);
  const cancellation = useCancellation();
  const sendWay = way === BoundWay.Email ? SendWay.Email : SendWay.Phone;

  // The user may have changed the tick while the request was under way.
  const keepTrust = useStableCallback((id: string | undefined) => {
    if (isTrusted && account && id) void trustedDevice.keep(account, id);
  });

  async function verifyAction({ code: VerfyCode, IdCardNo, RealName }: Proof) {
    const body = {
      Purpose,
      MemberCode: code,
      SendWay: String(sendWay),
      VerfyCode,
      ClientType,
      IdCardNo,
      RealName,
    };
    const login = await cancellation.send((ConfirmToken) =>
      call(loginApi.byAuthTwo, { ...body, IsCheckMfaRMId: isTrusted, ConfirmToken }, { quiet: true }),
    );
    if (!login) return;
    if (!login.ok) return routeFailure(login, {});
    keepTrust(login.data?.MfaRMId);
    await completeLogin(login.data, OneKeyLoginHelper.closePageSoon);
  }

  const form = useProofForm({
    way,
    getCodeAction: () => call(loginCodesApi.forSecondStep, { Purpose, EncryptCode: code, SendWay: sendWay }),
    verifyAction,
    disablesOnSend: true,
  });

  return { form, isTrusted, setTrusted, cancellationAlert: cancellation.alert };
}
