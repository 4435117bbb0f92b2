import type { ServiceSession } from '#/core/api/consult/userMessage';
import { serviceHubUrl } from '#/core/constants/settings';
import { createHubConnection } from '#/core/hubs/connection';
import { serviceAppId } from '#/core/queries/consultation';

const RECONNECT_DELAYS = [0, 2000];
/** Shorter than a text waits for a lost connection (`ANSWER_TIMEOUT_MS` in `RobotChatHelper`). */
const RECONNECT_PAUSE_MS = 5000;
/** About ten minutes: by then the dialog may have ended, and only a new client could connect. */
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
    // Giving up would lose a waiting user's place in the queue, so the client keeps trying for long.
    waitBefore: (attempt) =>
      attempt < RECONNECT_ATTEMPTS ? (RECONNECT_DELAYS[attempt] ?? RECONNECT_PAUSE_MS) : null,
  });
