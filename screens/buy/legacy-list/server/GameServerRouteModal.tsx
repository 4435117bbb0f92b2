import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { ListCell } from '#/components/lists/ListCell';
import { LoadState } from '#/components/lists/LoadState';
import { CommonLightGrayColor, CommonLineColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { Chip } from '#/screens/buy/panels/Chip';
import { FilterPanel } from '#/screens/buy/panels/FilterPanel';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { shownLevels } from '#/screens/buy/panels/useServerWalk';
import { GameServerSearch } from './GameServerSearch';
import { chosenName } from './picker';
import type { ServerPicker } from './useServerPicker';

const SHARE_OF_SCREEN = 0.6;

interface GameServerRouteModalProps {
  show: boolean;
  picker: ServerPicker;
  closeModal: () => void;
}

/** The levels of a game's route, beside the options of the active level. */
export function GameServerRouteModal({ show, picker, closeModal }: GameServerRouteModalProps) {
  const height = useWindowDimensions().height * SHARE_OF_SCREEN;

  return (
    <FilterPanel label="游戏区服" under="chips" visible={show} onClose={closeModal} style={{ height }}>
      <View style={styles.columns}>
        <Levels picker={picker} />
        <View style={styles.fill}>
          <CommonSeparator leftMargin={0} />
          <GameServerSearch userInput={picker.searchText} onChangeSearchText={picker.search} />
          <Options picker={picker} />
        </View>
      </View>
      <CommonSeparator leftMargin={0} />
      <PanelButtons onReset={picker.routeReset} onConfirm={picker.routeConfirm} />
    </FilterPanel>
  );
}

function Levels({ picker: { gameRouteConfig, walk, listRoutedSele } }: { picker: ServerPicker }) {
  return (
    <View role="tablist" style={styles.levels}>
      {shownLevels(gameRouteConfig, walk).map(({ LevelType, RouteName }, place) => (
        <Touchable
          key={LevelType}
          label={`${RouteName}：${chosenName(walk, place)}`}
          role="tab"
          feedback="none"
          aria-selected={place === walk.current}
          onPress={() => listRoutedSele(place)}
          style={[styles.level, place === walk.current && styles.active]}
        >
          <Text numberOfLines={1} style={styles.levelName}>
            {RouteName}
          </Text>
          <Text numberOfLines={1} style={styles.choice}>
            {chosenName(walk, place)}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

function Options({ picker: { walk, list, status, retry, selectOption } }: { picker: ServerPicker }) {
  const activeName = chosenName(walk, walk.current);
  if (!list) return <LoadState status={status} onRetry={retry} />;

  return (
    <FlashList
      CellRendererComponent={ListCell}
      // The options of another parent start at the top.
      key={list.parentId}
      data={list.options}
      numColumns={2}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={styles.grid}
      renderItem={({ item, index }) => (
        <View style={styles.cell}>
          <Chip
            outlined
            compact
            pillHeight={32}
            label={item.Name}
            chosen={item.Name === activeName}
            onPress={() => selectOption({ ...item, selected: index }, list)}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  columns: { flex: 1, flexDirection: 'row' },
  levels: { width: 120, backgroundColor: CommonLineColor },
  level: {
    height: 56,
    justifyContent: 'center',
    gap: space.xxs,
    paddingLeft: space.lg,
    paddingRight: space.sm,
  },
  active: { backgroundColor: CommonWhite },
  levelName: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  choice: { fontSize: fontSize.body, color: ThemeColor },
  grid: { paddingHorizontal: 6 },
  cell: { paddingHorizontal: 6, paddingBottom: space.md },
});
