import type { VerifyStepParams } from '#/core/navigation/params/security';

/** What the last request of a road sends back to prove who the user is. After a code, that is the `Token` alone. */
export const stepTokens = ({ token, securityToken, faceCertToken }: VerifyStepParams) => ({
  Token: token,
  SecurityToken: securityToken?.split('-')[1],
  FaceCertToken: faceCertToken || undefined,
});
