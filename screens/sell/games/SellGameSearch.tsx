import { StyleSheet } from 'react-native';
import { CommonNavigationSearch } from '#/components/header/CommonNavigationSearch';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { GameResults } from '#/components/pickers/game-list/GameResults';
import { CommonF7F8FC, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { useSellGameSearch } from './useSellGameSearch';

export function SellGameSearch({ navigation }: ScreenProps<'SellGameSearch'>) {
  const { status, results, search, retry, showMore, openGame } = useSellGameSearch();

  const header = (
    <CommonNavigationSearch
      placeholder="游戏名称"
      autoFocus
      bgColor={CommonF7F8FC}
      backClick={() => navigation.goBack()}
      searchClick={search}
    />
  );

  return (
    <Page header={header} contentStyle={styles.panel}>
      {results ? (
        <GameResults
          games={results.games}
          titled={results.titled}
          ended={results.ended}
          nameLines={2}
          onMore={showMore}
          onPress={openGame}
        />
      ) : (
        status && <LoadState status={status} onRetry={retry} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl, backgroundColor: CommonWhite },
});
