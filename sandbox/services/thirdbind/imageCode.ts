/*
 * Issues image codes and checks what was typed against them, without a sign-in.
 */
import { imageCodeApi } from '#/core/api/thirdbind/imageCode';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { toBoolean } from '#/sandbox/gateway/params';

export const imageCode = serve(imageCodeApi, {
  get: (_, { world }) => world.imageCodes.issue(),
  check({ verifyCodeGuid, code, isClear }, { world: { imageCodes } }) {
    // With `isClear` the check spends the code; without it the code is only compared.
    const isRight = toBoolean(isClear)
      ? imageCodes.spend(verifyCodeGuid, code)
      : imageCodes.isRight(verifyCodeGuid, code);
    return isRight || refuse('验证码输入错误');
  },
});
