import { useState } from 'react';
import { BoundWay, CodePurpose } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { loginCodesApi } from '#/core/api/thirdbind/loginCodes';
import { ClientType } from '#/core/constants/build';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { completeLogin } from '#/core/login/completeLogin';
import { routeFailure } from '#/core/login/failures';
import { useCancellation } from '#/core/login/useCancellation';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { backToLogin } from '#/screens/login/parts/backToLogin';
import { trustedDevice } from '#/screens/login/parts/trustedDevice';
import type { Proof } from '#/screens/login/proof/proof';
import { useProofForm } from '#/screens/login/proof/useProofForm';

const Purpose = CodePurpose.SecondStep;

export function useSecondStep({ key, params }: ScreenProps<'LoginVerifySecondStep'>['route']) {
  const { code, account, way } = params;
  const [isTrusted, setTrusted] = useState(true);
  const cancellation = useCancellation();
  const sendWay = way === BoundWay.Email ? SendWay.Email : SendWay.Phone;

  // Reads the latest tick, since the user may have changed it while the request was under way.
  const keepTrust = useStableCallback((id: string | undefined) => {
    if (isTrusted && account && id) void trustedDevice.keep(account, id);
  });

  const verify = useSafeRequest(({ code: VerfyCode, IdCardNo, RealName }: Proof) => {
    const body = {
      Purpose,
      MemberCode: code,
      SendWay: String(sendWay),
      VerfyCode,
      ClientType,
      IdCardNo,
      RealName,
    };
    return cancellation.send((ConfirmToken) =>
      call(loginApi.byAuthTwo, { ...body, IsCheckMfaRMId: isTrusted, ConfirmToken }, { quiet: true }),
    );
  });

  async function verifyAction(proof: Proof, isStillThere: IsStillThere) {
    const login = await verify(proof);
    if (!login) return;
    if (!login.ok) {
      routeFailure(login, {});
      // The earlier request without an answer has probably used up this step. Only the login starts a new one.
      if (!hasNoAnswer(login) && verify.mayBeDone && isStillThere()) backToLogin(key);
      return;
    }
    keepTrust(login.data?.MfaRMId);
    await completeLogin(login.data);
  }

  const form = useProofForm({
    way,
    getCodeAction: () => call(loginCodesApi.forSecondStep, { Purpose, EncryptCode: code, SendWay: sendWay }),
    verifyAction,
    disablesOnSend: true,
  });

  return { form, isTrusted, setTrusted, cancellationAlert: cancellation.alert };
}
