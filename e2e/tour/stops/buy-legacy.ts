import type { App } from '#/e2e/support/app';
import { listOnServer } from '#/e2e/support/goodsList';
import type { Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';

const game = GAMES.flagship;
const ofGame = { gameId: game.Id, name: game.Name };

/** A preset goods type opens its drop-down, which is closed before the steps. */
const list = (variant: string, type: string, ...buttons: string[]): Stop => ({
  route: 'GoodsList',
  variant,
  params: { ...ofGame, ...listOnServer(type) },
  async steps(app: App) {
    await app.role('checkbox', type).waitFor();
    await app.back();
    for (const name of buttons) await app.button(name).click();
  },
});

export const stops: Stop[] = [
  { route: 'GoodsList', params: ofGame, shows: '坐骑' },
  {
    route: 'GoodsList',
    variant: 'child-types',
    params: ofGame,
    steps: (app) => app.role('checkbox', '装备').click(),
    shows: '重置',
  },
  list('coins', '游戏币'),
  list('accounts', '账号'),
  list('empty', '坐骑'),
  list('server', '账号', '剑啸九天'),
  list('exchange', '游戏币', '交易方式'),
  list('sort', '游戏币', '综合排序'),
  list('drawer', '账号', '筛选'),
];
