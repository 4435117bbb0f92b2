/*
 * Serves the signed-in user's growth ledger by page, filtered by the query's type, with each entry
 * showing its amount and the total after it.
 */
import { growthApi } from '#/core/api/newuser/growth';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { ledgerPage } from '#/sandbox/gateway/paging';

export const growth = serve(growthApi, {
  ledger: signedIn((query, { world, user }) =>
    ledgerPage(world.rewards.ledgerOf(user, 'growth'), query.Type, query, (entry) => ({
      GrowthValue: entry.amount,
      DepositValue: entry.after,
      Remark: entry.reason,
      RecordTime: entry.at,
    })),
  ),
});
