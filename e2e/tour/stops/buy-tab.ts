import { gamesApi } from '#/core/api/game/games';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';

const storage = { BuyRecentChoices: JSON.stringify([GAMES.flagship, GAMES.longName, GAMES.oneLevel]) };

export const stops: Stop[] = [
  { route: 'Buy', storage, shows: '最近选择' },
  { route: 'Buy', variant: 'letter', steps: pressing('L'), shows: '龙脊传说' },
  {
    route: 'Buy',
    variant: 'failed',
    storage,
    before: (app) => app.override(gamesApi.mobileList, { code: 1, message: '服务繁忙，请稍后再试' }),
    shows: '重新加载',
  },
];
