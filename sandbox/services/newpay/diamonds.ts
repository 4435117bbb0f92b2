/*
 * Opens a pay order for buying diamonds and answers with its id, or passes on the refusal.
 */
import { diamondsApi } from '#/core/api/newpay/diamonds';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal } from '#/sandbox/gateway/refusal';

export const diamonds = serve(diamondsApi, {
  buy: signedIn((query, { world: { payments }, user }) => {
    const count = toNumber(query.Number);
    // Turns away 0, negative counts, fractions such as 1.5, and NaN.
    if (!Number.isInteger(count) || count < 1) return refuse('兑换数量有误');
    const opened = payments.open(payments.requestDiamonds(user.id, count, query.ReturnUrl ?? ''), user.id);
    return opened instanceof Refusal ? opened : opened.id;
  }),
});
