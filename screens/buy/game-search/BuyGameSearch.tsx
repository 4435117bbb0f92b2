import Trash from 'lucide-react-native/icons/trash';
import { ScrollView, StyleSheet } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { CommonNavigationSearch } from '#/components/header/CommonNavigationSearch';
import { Page } from '#/components/layout/Page';
import { GameResults } from '#/components/pickers/game-list/GameResults';
import { CommonF7F8FC, CommonLightGrayColor, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { GameChips } from './GameChips';
import { useGameSearch } from './useGameSearch';

/** Finds a game by its name, goods by their number, or the promotion page by its code. */
export function BuyGameSearch({ navigation }: ScreenProps<'BuyGameSearch'>) {
  const search = useGameSearch();

  const header = (
    <CommonNavigationSearch
      placeholder="游戏名称或商品编号"
      autoFocus
      bgColor={CommonF7F8FC}
      backClick={() => navigation.goBack()}
      searchClick={search.searchClick}
      onChangeSearchText={search.onChangeSearchText}
    />
  );
  const clearHistory = (
    <IconButton
      label="清空历史搜索"
      icon={Trash}
      size={17}
      color={CommonLightGrayColor}
      onPress={search.getRemoveModel}
    />
  );

  return (
    <Page header={header} contentStyle={styles.panel}>
      {search.isSearching ? (
        <GameResults games={search.results} onPress={search.getGameItem} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          <GameChips
            title="历史搜索"
            action={clearHistory}
            games={search.history}
            onPress={search.addModalGame}
          />
          <GameChips title="热门搜索" games={search.hot} onPress={search.addModalGame} />
        </ScrollView>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl, backgroundColor: CommonWhite },
});
