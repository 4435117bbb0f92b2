import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';

const game = GAMES.flagship;
const ofGame = { gameId: game.Id, name: game.Name };

/** A preset goods type opens its drop-down, which is closed before the steps. */
const list = (variant: string, type: string, ...buttons: string[]): Stop => ({
  route: 'GoodsList',
  variant,
  params: {
    ...ofGame,
    shopType: `${goodsTypeNamed(game, type).Identtify}-0`,
    gameRoute: ['电信一区', '剑啸九天'].map((name) => nodeNamed(game, name).Identify).join('-'),
    isLastLy: true,
  },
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
