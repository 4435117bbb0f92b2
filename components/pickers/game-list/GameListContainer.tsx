import { type ReactElement, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GameClass, type GameListRow } from '#/core/api/game/games';
import { type RecentGameChoice, recordRecentChoice, type TradeSide } from '#/core/catalogue/recentChoices';
import { CommonWhite } from '#/core/constants/colors';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pushScreen } from '#/core/navigation/navigate';
import { CELLS_IN_A_ROW, GameBlocks } from './GameBlocks';
import { GameClassRow } from './GameClassRow';
import { type GameRow, gameRows, hotGames, SerializedData } from './gameRows';
import { LetterIndex } from './LetterIndex';
import { GameItem, LetterHeading, NoGames } from './LetterRows';
import { useLetterScroll } from './useLetterScroll';
import { useRecentChoices } from './useRecentChoices';

const STICKY_CLASS_ROW = [1];

interface GameListContainerProps {
  GameList: GameListRow[];
  Type?: TradeSide;
  /** The kind of goods that the goods list should open with. */
  property?: string;
  /** Shown until the stored choices have been read. */
  recordList?: RecentGameChoice[];
  /** Offers sellers the link to what they have published before. */
  showHistory?: boolean;
  /** Stands in place of the letters while there are no games: the loading, failed or empty view. */
  placeholder?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** The game chooser for buyers and sellers: recent and hot games, then every game from A to Z. */
export function GameListContainer({
  GameList,
  Type = 'Buy',
  property,
  recordList = [],
  showHistory = false,
  placeholder,
  style,
}: GameListContainerProps) {
  const { bottom } = useSafeAreaInsets();
  const [gameClass, setGameClass] = useState(GameClass.All);
  const recent = useRecentChoices(Type) ?? recordList;
  const rows = gameRows(SerializedData(GameList, gameClass));
  const { listRef, layouts, letter, classRowY, onScroll, setBlocksHeight, jumpToLetter, jumpToClassRow } =
    useLetterScroll(rows);

  const hot = hotGames(GameList);
  // Changes when the height of the blocks can change. Until it is measured, the letters' positions are unknown.
  const blocks = `${recent.length > 0} ${Math.ceil(hot.length / CELLS_IN_A_ROW)}`;
  const [measured, setMeasured] = useState<string>();

  const openGame = useSubmitLock((_, game: GameListRow, options?: { keepUnreadable: boolean }) => {
    if (!game.Id) return;
    if (Type === 'Buy') pushScreen('GoodsListViewNew', { title: '', gameId: game.Id, property });
    if (Type === 'Sell') pushScreen('PublishGameRoute', { title: '', gameInfo: game });
    recordRecentChoice(Type, game, options);
  });

  function selectClass(selected: GameClass) {
    setGameClass(selected);
    jumpToClassRow();
  }

  function renderRow({ item: row }: { item: GameRow }) {
    switch (row.kind) {
      case 'recentAndHot':
        return (
          <GameBlocks
            recent={recent}
            hot={hot}
            onPress={openGame}
            onHeight={(height) => {
              setBlocksHeight(height);
              setMeasured(blocks);
            }}
          />
        );
      case 'gameClass':
        return (
          <GameClassRow
            selected={gameClass}
            onSelect={selectClass}
            showHistory={Type === 'Sell' && showHistory}
          />
        );
      case 'sectionTitle':
        return <LetterHeading letter={row.letter} />;
      case 'gameItem':
        return <GameItem game={row.game} onPress={() => openGame(row.game, { keepUnreadable: true })} />;
      case 'placeholder':
        return <NoGames />;
    }
  }

  return (
    <View style={[styles.frame, style]}>
      <Animated.FlatList
        ref={listRef}
        testID="game-list"
        data={rows}
        renderItem={renderRow}
        getItemLayout={(_rows, index) => layouts[index] ?? { index, offset: 0, length: 0 }}
        stickyHeaderIndices={STICKY_CLASS_ROW}
        ListFooterComponent={GameList.length === 0 ? placeholder : undefined}
        onScroll={onScroll}
        scrollEventThrottle={16}
        initialNumToRender={3}
        maxToRenderPerBatch={5}
        windowSize={10}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom }}
      />
      {/* Over the list rather than inside its sticky row: Android delivers no touches outside of that row. */}
      {GameList.length > 0 && measured === blocks && (
        <LetterIndex letter={letter} classRowY={classRowY} onPress={jumpToLetter} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', backgroundColor: CommonWhite },
});
