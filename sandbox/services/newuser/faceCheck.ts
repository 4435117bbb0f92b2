import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { startFaceCheck } from '#/sandbox/pages/faceCheck';

export const faceCheck = serve(faceCheckApi, {
  realNameResult: signedIn(({ from }, { world, user }) => {
    if (!world.faceChecks.queryToken(user, from)) return null;
    world.realNames.file(user);
    return true;
  }),

  startStep: signedIn(({ from, returnUrl }, { world, user }) => startFaceCheck(world, user, from, returnUrl)),
  stepResult: signedIn(({ from }, { world, user }) => ({ Token: world.faceChecks.queryToken(user, from) })),

  appealResult: signedIn(({ applyId }, { world, user }) =>
    world.faceChecks.hasFailed(user, applyId)
      ? refuse('人脸比对不一致')
      : { Token: world.faceChecks.queryToken(user, applyId) },
  ),
});
