import { RealNameState } from '#/core/api/newuser/codes';
import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';

export const faceCheck = serve(faceCheckApi, {
  realNameResult: signedIn((_, { world, user }) => {
    if (world.faceChecks.query(user) !== 'passed') return null;
    user.realNameState = RealNameState.Verified;
    return true;
  }),

  stepResult: signedIn(({ from }, { world, user }) => ({
    Token: world.faceChecks.query(user) === 'passed' ? `face-${from}` : '',
  })),

  appealResult: signedIn(({ applyId }, { world, user }) => {
    const result = world.faceChecks.query(user);
    if (result === 'failed') return refuse('人脸比对不一致');
    return { Token: result === 'passed' ? `face-${applyId}` : '' };
  }),
});
