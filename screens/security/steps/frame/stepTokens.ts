import type { VerifyStepParams } from '#/core/navigation/params/security';

/** The tokens that prove who the user is in the last request of a flow. After a code, only `Token` is set. */
export const stepTokens = ({ token, securityToken, faceCertToken }: VerifyStepParams) => ({
  Token: token,
  SecurityToken: securityToken?.split('-')[1],
  FaceCertToken: faceCertToken || undefined,
});
