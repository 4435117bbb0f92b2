import type { ServiceSession } from '#/core/api/consult/userMessage';
import { serviceHubUrl } from '#/core/constants/settings';
import { createHubConnection } from '#/core/hubs/connection';
import { serviceAppId } from '#/core/queries/consultation';

/** Builds a connection to the customer-service hub, and does not start it. */
export const connectToServiceHub = (
  goodsNum: string,
  { DialogId, CustomerId, serviceType }: ServiceSession,
) =>
  createHubConnection({
    origin: serviceHubUrl,
    query: {
      tag: 0,
      appid: serviceAppId(goodsNum),
      dialogId: DialogId,
      senderId: CustomerId,
      serviceType,
      relatedid: goodsNum || undefined,
    },
  });
