import { payInfoApi } from '#/core/api/newpay/payInfo';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { FaceGuarded } from '#/core/api/securityverify/faceNeed';
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasLoginPassword } from '#/screens/security/parts/hasLoginPassword';
import { useStepFaceCheck } from '#/screens/security/steps/frame/useStepFaceCheck';

async function hasPayPassword(options: CallOptions) {
  const answer = await call(payInfoApi.hasPayPassword, undefined, options);
  return answer.ok ? { ...answer, data: answer.data?.IsSet === true } : answer;
}

/** How the user can prove who they are before a password is set or changed. Each answer decides the next request. */
export function usePasswordWays(isPayPassword: boolean) {
  const password = useLoad(isPayPassword ? hasPayPassword : hasLoginPassword);
  const isSet = password.data === true;

  const mayNeedFace = isPayPassword && isSet;
  const { need, checkFace } = useStepFaceCheck(FaceGuarded.PayPassword, {
    enabled: mayNeedFace,
  });
  const needsFace = need.data?.IsNeedCert === true;

  const former = mayNeedFace ? need : password;
  const payScene = isSet ? VerifyScene.ChangePayPassword : VerifyScene.SetPayPassword;
  const AppId = isPayPassword ? payScene : VerifyScene.LoginPassword;
  const offered = useLoad((options) => call(verifyWaysApi.list, { AppId }, options), {
    key: AppId,
    enabled: former.status === 'ready' && !needsFace,
  });

  const rowOf = (way: VerifyWay) => offered.data?.find(({ Way }) => Way === way);
  const isChange = isSet || (isPayPassword && rowOf(VerifyWay.PayPassword) !== undefined);

  return {
    needsFace,
    checkFace,
    phone: rowOf(VerifyWay.Phone),
    email: rowOf(VerifyWay.Email),
    operateType: isChange ? 'Change' : 'Set',
    /** The request that is under way, or the last one. */
    load: former.status === 'ready' && !needsFace ? offered : former,
  } as const;
}
