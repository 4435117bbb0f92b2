import { addedServicesApi } from '#/core/api/game/addedServices';
import { serve } from '#/sandbox/gateway/handlers';
import { ADDED_SERVICES } from '#/sandbox/world/orders/extras';

export const addedServices = serve(addedServicesApi, {
  byIds: (ids) => ADDED_SERVICES.filter(({ Id }) => ids.includes(Id)),
  allowsTransfer: () => ({ transfer: true }),
});
