import { verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const verifyWays = serve(verifyWaysApi, {
  list: signedIn((_, { user }) =>
    [
      { Way: SendWay.Phone, Remark: user.phone.replace(/^(\d{3})\d{4}/, '$1****') },
      { Way: SendWay.Email, Remark: user.email.replace(/^(.{2}).*@/, '$1****@') },
    ].filter(({ Remark }) => Remark),
  ),
});
