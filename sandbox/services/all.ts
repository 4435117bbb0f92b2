import type { Route } from '#/sandbox/gateway/handlers';
import { gameInfo } from '#/sandbox/services/game/gameInfo';
import { games } from '#/sandbox/services/game/games';
import { goodsTypes } from '#/sandbox/services/game/goodsTypes';
import { interworking } from '#/sandbox/services/game/interworking';
import { gameRoutes } from '#/sandbox/services/game/routes';
import { openedCategories } from '#/sandbox/services/merchant/openedCategories';

export const services: Route[][] = [
  // One line for each resource.
  gameInfo,
  games,
  goodsTypes,
  interworking,
  gameRoutes,
  openedCategories,
import { versionConfig } from '#/sandbox/services/cms/versionConfig';
import { adverts } from '#/sandbox/services/da/adverts';
import { pushDevices } from '#/sandbox/services/velpush/devices';
import { channel } from '#/sandbox/services/report/channel';
import { userMessage } from '#/sandbox/services/consult/userMessage';

export const services: Route[][] = [
  // One line for each resource.
  versionConfig,
  adverts,
  pushDevices,
  channel,
  userMessage,
import { session, tokenRegistration } from '#/sandbox/services/login/session';
import { userToken } from '#/sandbox/services/newuser/userToken';
import { upload } from '#/sandbox/services/upload/upload';

export const services: Route[][] = [
  // One line for each resource.
  session,
  tokenRegistration,
  userToken,
  upload,
];
