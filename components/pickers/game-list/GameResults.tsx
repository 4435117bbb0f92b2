/*
 * Shows found games in a grid of four columns. The list of games alone decides the view: a missing
 * one gives a spinner, an empty one the empty view, and any other the grid. Paging is left to the
 * parent, which is asked for more near the end of the list and says through a flag whether the end
 * is reached. With the defaults, the results count as complete and carry a heading.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { ListCell } from '#/components/lists/ListCell';
import { Spinner } from '#/components/lists/Spinner';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { GameListRow } from '#/core/api/game/games';
import { space } from '#/core/constants/theme';
import { FooterState } from '#/core/hooks/pager';
import { useMomentumGate } from '#/core/platform/gestures/useMomentumGate';
import { GameIcon } from './GameIcon';

interface GameResultsProps {
  /** Missing while the first search is under way. */
  games: GameListRow[] | undefined;
  onPress: (game: GameListRow) => void;
  /** Loads further results, if there are more. */
  onMore?: () => void;
  /**
   * The heading is the list's header, so it scrolls away with the games.
   */
  titled?: boolean;
  /**
   * Changes only the footer. The paging gate does not know of it, so the parent can still be asked
   * for more after the end and has to ignore that.
   */
  ended?: boolean;
  /**
   * Longer names are cut on screen, while the label keeps the full name.
   */
  nameLines?: 1 | 2;
}

export function GameResults({
  games,
  onPress,
  onMore = () => {},
  titled = true,
  ended = true,
  nameLines = 1,
}: GameResultsProps) {
  // Has to stay above the early returns: React needs the same hooks in the same order on every
  // render, including those where the games are still missing.
  const paging = useMomentumGate(onMore);
  if (!games) return <Spinner style={styles.spinner} />;
  if (games.length === 0) return <CommonEmptyView />;

  // Ids must be unique, since they are the keys of the cells. Taps are let through while the
  // keyboard is open; otherwise the first tap on a game would only close it.
  return (
    <FlashList
      CellRendererComponent={ListCell}
      data={games}
      numColumns={4}
      keyExtractor={(game) => game.Id}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.grid}
      onEndReachedThreshold={0.1}
      {...paging}
      ListHeaderComponent={
        titled ? (
          <Text role="heading" style={[CommonStyle.text15DefaultBoldStyle, styles.heading]}>
            搜索结果
          </Text>
        ) : undefined
      }
      ListFooterComponent={
        <CommonListViewFooter
          state={ended ? FooterState.End : FooterState.Idle}
          tip="已经到底了呢"
          isCustom
        />
      }
      renderItem={({ item }) => (
        <Touchable label={item.Name} onPress={() => onPress(item)} style={styles.cell}>
          <GameIcon icon={item.Icon} />
          <Text numberOfLines={nameLines} style={[CommonStyle.text12DefaultStyle, styles.name]}>
            {item.Name}
          </Text>
        </Touchable>
      )}
    />
  );
}

/**
 * The cells set no width, because the list divides the grid's width by its number of columns.
 */
const styles = StyleSheet.create({
  spinner: { height: 260 },
  grid: { paddingHorizontal: space.sm },
  heading: { paddingTop: 20, paddingBottom: space.xs, paddingLeft: space.sm },
  name: { textAlign: 'center' },
  cell: { alignItems: 'center', gap: 6, paddingVertical: 10, paddingHorizontal: space.xs },
});
