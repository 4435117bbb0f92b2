import { verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { maskedEmail, maskedPhone } from '#/sandbox/world/verification';

export const verifyWays = serve(verifyWaysApi, {
  list: signedIn((_, { user }) =>
    [
      { Way: SendWay.Phone, Remark: maskedPhone(user) },
      { Way: SendWay.Email, Remark: maskedEmail(user) },
    ].filter(({ Remark }) => Remark),
  ),
});
