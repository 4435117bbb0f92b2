import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { GameListContainer } from '#/components/pickers/game-list/GameListContainer';
import { GameListHeader } from '#/components/pickers/game-list/GameListHeader';
import type { ScreenProps } from '#/core/navigation/routes';
import { useSellGames } from './useSellGames';

/** The start of selling: the seller picks the game. */
export function SellGameList(props: ScreenProps<'Sell'>) {
  const { games, status, reload, hasHistory, leave, openSearch } = useSellGames(props);

  return (
    <Page header={<GameListHeader onBack={leave} onSearch={openSearch} />}>
      <GameListContainer
        Type="Sell"
        GameList={games}
        showHistory={hasHistory}
        placeholder={<LoadState status={status} onRetry={reload} emptyTitle="暂无游戏" />}
      />
    </Page>
  );
}
