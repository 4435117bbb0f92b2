import { verifyConfigurationApi } from '#/core/api/securityverify/configuration';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const verifyConfiguration = serve(verifyConfigurationApi, {
  getDefault: signedIn((_, { world, user }) => ({ DefaultWay: world.verification.defaultWay(user) })),
});
