/*
 * Lists the ways in which the signed-in user can verify in a scene. The phone comes first, then
 * the pay password or e-mail, depending on the scene. A way with an empty remark is dropped, such
 * as the pay password of a user who has set none.
 */
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { VerifyScene, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { maskedEmail, maskedPhone } from '#/sandbox/world/verification';

/** Scenes that accept the pay password, but no code by e-mail. */
const ORDER_SCENES = [VerifyScene.ExtractAccount, VerifyScene.TradeCertificate];

export const verifyWays = serve(verifyWaysApi, {
  list: signedIn((query, { user }) => {
    // The scene arrives under either spelling of the key, and `appId` wins if both are present.
    const scene = toNumber('appId' in query ? query.appId : query.AppId);
    return [
      { Way: VerifyWay.Phone, Remark: maskedPhone(user) },
      ORDER_SCENES.includes(scene)
        ? { Way: VerifyWay.PayPassword, Remark: user.payPassword && '支付密码' }
        : { Way: VerifyWay.Email, Remark: maskedEmail(user) },
    ].filter(({ Remark }) => Remark);
  }),
});
