import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { GameListContainer } from '#/components/pickers/game-list/GameListContainer';
import { GameListHeader } from '#/components/pickers/game-list/GameListHeader';
import type { TabProps } from '#/core/navigation/routes';
import { useWasShown } from '#/core/navigation/useWasShown';
import { useBuy } from './useBuy';

/** The Buy tab: the buyer picks the game whose goods to browse. */
export function Buy(props: TabProps<'Buy'>) {
  const { games, status, reload, property, leave, openSearch } = useBuy(props);
  const wasShown = useWasShown();
  if (!wasShown) return null;

  return (
    <Page header={<GameListHeader onBack={leave} onSearch={openSearch} />}>
      <GameListContainer
        Type="Buy"
        GameList={games}
        property={property}
        placeholder={<LoadState status={status} onRetry={reload} emptyTitle="暂无游戏" />}
      />
    </Page>
  );
}
