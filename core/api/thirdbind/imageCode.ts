import { get, service } from '#/core/api/service';

/** The picture code that can stand before a code to a typed address. */
export const imageCodeApi = service('thirdbind', {
  /** The picture is a PNG in base64. */
  get: get<undefined, { VerifyCodeImag?: string; VerifyCodeGuid?: string } | null>(
    '/Api/GraphicVerifyCode/GetVerifyCodeV2',
  ),
  /** Succeeds only for the right code. With `isClear` "false" it can still be sent along afterwards. */
  check: get<{ verifyCodeGuid: string; code: string; isClear: 'false' }>(
    '/Api/GraphicVerifyCode/IsVerifyCodeRightV2',
  ),
});
