/*
 * Tells a signed-in user whether an action needs a face check, and returns the token demanded for
 * that action.
 */
import { FaceGuarded, faceNeedApi } from '#/core/api/securityverify/faceNeed';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const faceNeed = serve(faceNeedApi, {
  ask: signedIn(({ operationType }, { world: { stepProofs }, user }) => {
    // Anything but `FaceGuarded.Phone` counts as a pay password change.
    const action = Number(operationType) === FaceGuarded.Phone ? 'new phone' : 'new pay password';
    return { IsNeedCert: stepProofs.needsFaceCheck(user, action), Token: stepProofs.demand(user, action) };
  }),
});
