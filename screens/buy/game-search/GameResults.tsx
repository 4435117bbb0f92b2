import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { ListCell } from '#/components/lists/ListCell';
import { Spinner } from '#/components/lists/Spinner';
import { GameIcon } from '#/components/pickers/game-list/GameIcon';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { GameListRow } from '#/core/api/game/games';
import { space } from '#/core/constants/theme';
import { FooterState } from '#/core/hooks/pager';

interface GameResultsProps {
  /** Missing while the first search is under way. */
  games: GameListRow[] | undefined;
  onPress: (game: GameListRow) => void;
}

export function GameResults({ games, onPress }: GameResultsProps) {
  if (!games) return <Spinner style={styles.spinner} />;
  if (games.length === 0) return <CommonEmptyView />;

  return (
    <FlashList
      CellRendererComponent={ListCell}
      data={games}
      numColumns={4}
      keyExtractor={(game) => game.Id}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.grid}
      ListHeaderComponent={
        <Text role="heading" style={[CommonStyle.text15DefaultBoldStyle, styles.heading]}>
          搜索结果
        </Text>
      }
      ListFooterComponent={<CommonListViewFooter state={FooterState.End} tip="已经到底了呢" isCustom />}
      renderItem={({ item }) => (
        <Touchable label={item.Name} onPress={() => onPress(item)} style={styles.cell}>
          <GameIcon icon={item.Icon} />
          <Text numberOfLines={1} style={CommonStyle.text12DefaultStyle}>
            {item.Name}
          </Text>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { height: 260 },
  grid: { paddingHorizontal: space.sm },
  heading: { paddingTop: 20, paddingBottom: space.xs, paddingLeft: space.sm },
  cell: { alignItems: 'center', gap: 6, paddingVertical: 10, paddingHorizontal: space.xs },
});
