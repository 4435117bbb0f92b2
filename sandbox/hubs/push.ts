/*
 * Admits whoever the user token names, and gives clients no methods to invoke.
 */
import type { Hub } from '#/sandbox/hubs/hub';
import { PUSH_HUB } from '#/sandbox/world/push';

/** It only pushes: see `world.push`. */
export const pushHub: Hub = {
  name: PUSH_HUB,
  host: 'velpush',
  path: '/corsnew',
  admit: ({ userToken }, { sessions }) => sessions.userOfUserToken(userToken),
};
