import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { GameClass, type GameListRow, gamesApi } from '#/core/api/game/games';
import { HomeGameListDataKey } from '#/core/constants/storageKeys';
import { useOnFront } from '#/core/navigation/useOnFront';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { asList, rowsOf, useCached } from '#/screens/home/parts/useCached';

const GAMES_SHOWN = 10;

/** The popular games of the chosen class. Each class is asked for until it has answered once. */
export function useHotGames() {
  const [tab, setTab] = useState(GameClass.All);
  const all = useCached(HomeGameListDataKey, asList<GameListRow>());
  const [others, setOthers] = useState<Partial<Record<GameClass, GameListRow[]>>>({});
  const asked = useRef(new Set<GameClass>());

  async function getGameDatas(GameType: GameClass) {
    if (asked.current.has(GameType)) return;
    asked.current.add(GameType);
    const answer = await call(gamesApi.mobileList, { GameNameInitials: 'hot', GameType });
    const games = rowsOf<GameListRow>(dataOrNull(answer))?.slice(0, GAMES_SHOWN);

    if (!games) asked.current.delete(GameType);
    else if (GameType === GameClass.All) all.keep(games);
    else setOthers((loaded) => ({ ...loaded, [GameType]: games }));
  }

  const loadFirstTab = useEffectEvent(() => getGameDatas(GameClass.All));
  useEffect(() => void loadFirstTab(), []);
  useOnFront(() => {
    void getGameDatas(GameClass.All);
    void getGameDatas(tab);
  });

  return {
    tab,
    games: tab === GameClass.All ? all.value : others[tab],
    select(next: GameClass) {
      setTab(next);
      void getGameDatas(next);
    },
  };
}
