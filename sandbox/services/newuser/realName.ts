import { RealNameState } from '#/core/api/newuser/codes';
import { type CertificateStatus, realNameApi } from '#/core/api/newuser/realName';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

const STATUSES: Record<RealNameState, CertificateStatus> = {
  [RealNameState.None]: { IsCertificate: 0, State: '' },
  [RealNameState.Verified]: { IsCertificate: 1, State: '已认证' },
  [RealNameState.Waiting]: { IsCertificate: 1, State: '等待审核' },
  [RealNameState.Failed]: { IsCertificate: 1, State: '认证失败' },
};

export const realName = serve(realNameApi, {
  certificateStatus: signedIn((_, { user }) => ({
    ...STATUSES[user.realNameState],
    RealName: user.realName,
  })),
});
