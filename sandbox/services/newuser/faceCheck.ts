/*
 * Starts face checks and reports their results, for real-name registration, for a signed-in user's
 * verification step and for appeals. Starting and asking for the result are separate calls, joined
 * by the user and an id. Appeals find their user through the appeal id.
 */
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { startFaceCheck } from '#/sandbox/pages/faceCheck';

const noSuchAppeal = () => refuse('申诉不存在或已失效');

export const faceCheck = serve(faceCheckApi, {
  realNameResult: signedIn(({ from }, { world, user }) => {
    // The id on record for the user takes precedence over the one sent. Without a token the answer
    // is null and nothing is filed.
    if (!world.faceChecks.queryToken(user, world.realNames.certifyIdOf(user) ?? from)) return null;
    world.realNames.file(user);
    return true;
  }),

  startStep: signedIn(({ from, returnUrl }, { world, user }) => startFaceCheck(world, user, from, returnUrl)),
  stepResult: signedIn(({ from }, { world, user }) => ({ Token: world.faceChecks.queryToken(user, from) })),

  // A user who appeals for a lost phone is not logged in.
  startAppeal({ ApplyId, ReturnUrl }, { world }) {
    const user = world.faceAppeals.userOf(ApplyId);
    return user ? startFaceCheck(world, user, ApplyId, ReturnUrl) : noSuchAppeal();
  },

  appealResult({ applyId }, { world }) {
    const user = world.faceAppeals.userOf(applyId);
    if (!user) return noSuchAppeal();
    // A failed comparison is refused here, before a token is looked up.
    if (world.faceChecks.hasFailed(user, applyId)) return refuse('人脸比对不一致');
    return { Token: world.faceChecks.queryToken(user, applyId) };
  },
});
