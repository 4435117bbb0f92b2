import { expect } from '@playwright/test';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import type { App } from '#/e2e/support/app';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

const game = GAMES.flagship;

/** The presets that open a list on one server of the flagship. */
export const ON_SERVER = {
  gameRoute: ['电信一区', '剑啸九天'].map((name) => nodeNamed(game, name).Identify).join('-'),
  isLastLy: true,
};

/** The parameters of either list for one goods type on that server. */
export const listOnServer = (type: string) => ({
  gameId: game.Id,
  shopType: `${goodsTypeNamed(game, type).Identtify}-0`,
  ...ON_SERVER,
});

export const chip = (app: App, name: string) => app.role('checkbox', name);

/** Only the list's own requests: the Home tab uses the same endpoint, but without price bounds. */
const queries = async (app: App) =>
  (await app.calls(goodsQueryApi.list))
    .map(({ body }) => body as Record<string, unknown>)
    .filter((query) => 'MinPrice' in query);
export const lastQuery = (app: App) => expect.poll(async () => (await queries(app)).at(-1));
export const pagesAsked = async (app: App) => (await queries(app)).map(({ PageIndex }) => PageIndex);
