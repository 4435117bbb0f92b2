import type { Route } from '#/sandbox/gateway/handlers';
import { versionConfig } from '#/sandbox/services/cms/versionConfig';
import { userMessage } from '#/sandbox/services/consult/userMessage';
import { adverts } from '#/sandbox/services/da/adverts';
import { gameInfo } from '#/sandbox/services/game/gameInfo';
import { games } from '#/sandbox/services/game/games';
import { goodsTypes } from '#/sandbox/services/game/goodsTypes';
import { interworking } from '#/sandbox/services/game/interworking';
import { gameRoutes } from '#/sandbox/services/game/routes';
import { publicKey } from '#/sandbox/services/login/publicKey';
import { session, tokenRegistration } from '#/sandbox/services/login/session';
import { openedCategories } from '#/sandbox/services/merchant/openedCategories';
import { userToken } from '#/sandbox/services/newuser/userToken';
import { channel } from '#/sandbox/services/report/channel';
import { boundCode } from '#/sandbox/services/thirdbind/boundCode';
import { upload } from '#/sandbox/services/upload/upload';
import { pushDevices } from '#/sandbox/services/velpush/devices';

/**
 * Every resource that the gateway serves.
 * Each has one import above and one line below.
 */
export const services: Route[][] = [
  // Keep to one entry a line.
  gameInfo,
  games,
  goodsTypes,
  interworking,
  gameRoutes,
  openedCategories,
  publicKey,
  versionConfig,
  adverts,
  pushDevices,
  channel,
  userMessage,
  session,
  tokenRegistration,
  userToken,
  upload,
  boundCode,
];
