import { boundCodeApi, SendWay } from '#/core/api/thirdbind/boundCode';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';

export const boundCode = serve(boundCodeApi, {
  send: signedIn(({ Purpose, SendWay: way }, { world, user }) => {
    const bound: Record<number, string> = { [SendWay.Phone]: user.phone, [SendWay.Email]: user.email };
    const to = bound[Number(way)];
    if (!to) return refuse('该验证方式尚未绑定');
    if (!Purpose) return refuse('缺少验证码用途');
    world.inbox.send({ to, purpose: Purpose });
    return true;
  }),
});
