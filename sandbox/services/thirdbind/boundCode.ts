import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { codeAddress } from '#/sandbox/world/verification';

export const boundCode = serve(boundCodeApi, {
  send: signedIn(({ Purpose, SendWay: way }, { world, user }) => {
    const to = codeAddress(user, Number(way));
    if (!to) return refuse('该验证方式尚未绑定');
    if (!Purpose) return refuse('缺少验证码用途');
    world.inbox.send({ to, purpose: Purpose });
    return true;
  }),
});
