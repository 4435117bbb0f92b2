import { pointsApi } from '#/core/api/point/points';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const points = serve(pointsApi, {
  balance: signedIn((_, { world, user }) => ({ Point: world.rewards.of(user).points })),
});
