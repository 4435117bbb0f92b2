/*
 * Names a game's company: `QQ_COMPANY` for the cross-server game, one fixed name for the rest.
 */
import { companiesApi, QQ_COMPANY } from '#/core/api/game/companies';
import { serve } from '#/sandbox/gateway/handlers';
import { GAMES } from '#/sandbox/world/catalogue/games';

export const companies = serve(companiesApi, {
  model: ({ gameId }) => ({ Name: gameId === GAMES.crossServer.Id ? QQ_COMPANY : '星河互娱' }),
});
