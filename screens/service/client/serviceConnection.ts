import type { ServiceSession } from '#/core/api/consult/userMessage';
import { serviceHubUrl } from '#/core/constants/settings';
import { createHubConnection } from '#/core/hubs/connection';
import { serviceAppId } from '#/core/queries/consultation';

const RECONNECT_DELAYS = [0, 2000];
/** Shorter than a text waits for the line. */
const RECONNECT_PAUSE_MS = 5000;
/** About ten minutes: by then the dialog may have ended, and only a new client would get a line. */
const RECONNECT_ATTEMPTS = 120;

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
    // A customer who waits in the queue is forgotten with the line, so it does not give up soon.
    waitBefore: (attempt) =>
      attempt < RECONNECT_ATTEMPTS ? (RECONNECT_DELAYS[attempt] ?? RECONNECT_PAUSE_MS) : null,
  });
