/*
 * Serves the extra services of an order and those a seller can add, the latter for account goods
 * alone.
 */
import { addedServicesApi } from '#/core/api/game/addedServices';
import { serve } from '#/sandbox/gateway/handlers';
import { ADDED_SERVICES } from '#/sandbox/world/orders/extras';
import { isAccountType, SELLER_SERVICES } from '#/sandbox/world/publishing/accountTerms';

export const addedServices = serve(addedServicesApi, {
  // The result follows the order of `ADDED_SERVICES`, and unknown ids are dropped.
  byIds: (ids) => ADDED_SERVICES.filter(({ Id }) => ids.includes(Id)),
  list: ({ parentId }) => (isAccountType(parentId) ? SELLER_SERVICES : []),
  allowsTransfer: () => ({ transfer: true }),
});
