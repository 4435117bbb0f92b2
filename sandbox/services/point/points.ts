/*
 * Shows the signed-in user's points balance and a page of the points ledger. `ledgerPage` gets the
 * requested type and the query, and the callback renames an entry's fields for the answer.
 */
import { pointsApi } from '#/core/api/point/points';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { ledgerPage } from '#/sandbox/gateway/paging';

export const points = serve(pointsApi, {
  balance: signedIn((_, { world, user }) => ({ Point: world.rewards.of(user).points })),
  ledger: signedIn((query, { world, user }) =>
    ledgerPage(world.rewards.ledgerOf(user, 'points'), query.PointType, query, (entry) => ({
      Point: entry.amount,
      TotalPoint: entry.after,
      Remark: entry.reason,
      CreateTime: entry.at,
    })),
  ),
});
