/*
 * Sends a code to an address already bound to the signed-in user; the caller picks the way, never
 * the address itself.
 */
import { CERTIFICATE_PURPOSE } from '#/core/api/order/certificate';
import { boundCodeApi, SENT_TOO_SOON } from '#/core/api/thirdbind/boundCode';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { codeAddress } from '#/sandbox/world/verification';

const RESEND_SECONDS = 60;

export const boundCode = serve(boundCodeApi, {
  send: signedIn(({ Purpose, SendWay: way }, { world, user }) => {
    const to = codeAddress(user, Number(way));
    if (!to) return refuse('该验证方式尚未绑定');
    if (!Purpose) return refuse('缺少验证码用途');
    // Only certificate codes have a waiting time. For other purposes `last` is false and the wait
    // is 0.
    const last = Purpose === CERTIFICATE_PURPOSE && world.inbox.latest({ to, purpose: Purpose });
    // A code sent 45 seconds ago leaves 60 - 45 = 15 seconds; after 60 seconds nothing is left and
    // a new one goes out.
    const ResidueTime = last ? RESEND_SECONDS - world.clock.now().diff(last.sentAt, 'second') : 0;
    if (ResidueTime > 0) return refuse('验证码发送过于频繁，请稍后再试', SENT_TOO_SOON, { ResidueTime });
    world.inbox.send({ to, purpose: Purpose });
    return true;
  }),
});
