import type { ServiceSession } from '#/core/api/consult/userMessage';
import { serviceHubUrl } from '#/core/constants/settings';
import { createHubConnection } from '#/core/hubs/connection';
import { serviceAppId } from '#/core/queries/consultation';

const RECONNECT_DELAYS = [0, 2000];
/** Shorter than a text waits for the line. */
const RECONNECT_PAUSE_MS = 5000;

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
    // It never gives up: a customer who waits in the queue would be forgotten with the line.
    waitBefore: (attempt) => RECONNECT_DELAYS[attempt] ?? RECONNECT_PAUSE_MS,
  });
