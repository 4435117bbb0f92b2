import { useState } from 'react';
import { GameClass, gamesApi } from '#/core/api/game/games';
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { endFlowAt, pushTitled } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';

export function useSellGames({ navigation, route }: ScreenProps<'Sell'>) {
  const catalogue = useLoad((options) =>
    call(gamesApi.sellList, { GameType: GameClass.All }, { ...options, quiet: true }),
  );
  const history = useLoad((options) => call(publishHistoryApi.list, undefined, { ...options, quiet: true }));
  // The last event about the history. It overrides `history`, which may have loaded earlier.
  const [changed, setChanged] = useState<'added' | 'cleared'>();
  useAppEvent('AddPublishHistory', () => setChanged('added'));
  useAppEvent('ClearPublishHistory', () => setChanged('cleared'));

  return {
    games: Array.isArray(catalogue.data) ? catalogue.data : [],
    status: catalogue.status,
    reload: catalogue.reload,
    hasHistory: changed ? changed === 'added' : Boolean(history.data?.length),
    leave: () => (route.params?.fromType === '1' ? endFlowAt('Home') : navigation.goBack()),
    openSearch: () => pushTitled('SellGameSearch', ''),
  };
}
