import { get, service } from '#/core/api/service';

/** `Token` is empty until the face check has been passed. */
type FaceCheckResult = { Token?: string | null } | null;

export const faceCheckApi = service('newuser', {
  realNameResult: get<{ from: string }, boolean | null>(
    '/Api/MembersCardCertApply/UserCenter/AlipayFaceAuthenticationQuery',
  ),
  /** Returns the address of the page. `from` also identifies the check when its result is asked for. */
  startStep: get<{ from: string; returnUrl: string }, string | null>(
    '/Api/MembersCardCertApply/UserCenter/AlipayFaceCertify',
  ),
  /** `from` is the text with which the verification step started its face check. */
  stepResult: get<{ from: string }, FaceCheckResult>(
    '/Api/MembersCardCertApply/UserCenter/AlipayFaceCertifyQuery',
  ),
  /** Starts the face check of an appeal for a lost phone. Returns the address of the page. */
  startAppeal: get<{ ReturnUrl: string; ApplyId: string }, string | null>(
    '/Api/MembersCardCertApply/UserCenter/ModifyBindMobileForAlipayFace',
  ),
  appealResult: get<{ applyId: string }, FaceCheckResult>(
    '/Api/MembersCardCertApply/UserCenter/ModifyMobileAlipayFaceQuery',
  ),
});
