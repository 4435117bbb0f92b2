import { get, service } from '#/core/api/service';

/** The picture code that can be required before a code is sent to a phone number or e-mail that the user has typed. */
export const imageCodeApi = service('thirdbind', {
  /** The picture is a PNG in base64. */
  get: get<undefined, { VerifyCodeImag?: string; VerifyCodeGuid?: string } | null>(
    '/Api/GraphicVerifyCode/GetVerifyCodeV2',
  ),
  /** Succeeds only for the right code. With `isClear` "false", a later request can still send the same code. */
  check: get<{ verifyCodeGuid: string; code: string; isClear: 'false' }>(
    '/Api/GraphicVerifyCode/IsVerifyCodeRightV2',
  ),
});
