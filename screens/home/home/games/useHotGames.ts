import { useEffect, useEffectEvent, useState } from 'react';
import { GameClass, type GameListRow, gamesApi } from '#/core/api/game/games';
import { HomeGameListDataKey } from '#/core/constants/storageKeys';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { asList, rowsOf, useCached } from '#/screens/home/parts/useCached';

const GAMES_SHOWN = 10;

/** The popular games of the chosen class. Each class is asked for until it has answered once. */
export function useHotGames() {
  const [tab, setTab] = useState(GameClass.All);
  const all = useCached(HomeGameListDataKey, asList<GameListRow>());
  const [others, setOthers] = useState<Partial<Record<GameClass, GameListRow[]>>>({});
  const add = useOptionalLoads();

  const getGameDatas = (GameType: GameClass) =>
    add(async (options) => {
      const answer = await call(gamesApi.mobileList, { GameNameInitials: 'hot', GameType }, options);
      const games = rowsOf<GameListRow>(dataOrNull(answer))?.slice(0, GAMES_SHOWN);
      if (games && GameType === GameClass.All) all.keep(games);
      else if (games) setOthers((loaded) => ({ ...loaded, [GameType]: games }));
      return answer;
    }, GameType);

  const loadFirstTab = useEffectEvent(() => getGameDatas(GameClass.All));
  useEffect(() => void loadFirstTab(), []);

  const games = tab === GameClass.All ? all.value : others[tab];
  return {
    tab,
    games,
    select(next: GameClass) {
      setTab(next);
      if (next !== GameClass.All && !others[next]) void getGameDatas(next);
    },
  };
}
