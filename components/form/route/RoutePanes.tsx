/*
 * Draws a choice made level by level: the levels on the left, and a search box above the current
 * level's options on the right. The component keeps no state of its own: everything shown comes
 * from `route`, taps go back through the two press callbacks, and typed text through `setSearch`.
 * While the status is not `ready`, a load state with a retry takes the place of the options, but
 * the levels and the search box stay. Choices are matched by `Id`, and names are only shown.
 */
import type { ReactElement } from 'react';
import { FlatList, Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { OptionChip } from '#/components/form/OptionChip';
import { SheetSearch } from '#/components/form/sheets/SheetSearch';
import { TickRow } from '#/components/form/sheets/TickList';
import type { SearchPillProps } from '#/components/inputs/SearchPill';
import { CommonEmptyWithLine } from '#/components/lists/CommonEmptyWithLine';
import { LoadState } from '#/components/lists/LoadState';
import { CommonLightGrayColor, CommonLineColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';

const OPTION_HEIGHT = 36;

interface RouteOption {
  Id: string;
  Name: string;
}

/** The state of a choice made level by level, as `useRoute` returns it. */
interface RouteState<Option extends RouteOption> {
  /**
   * Shown in this order. A level's index here is also its index in `choices` and the value passed
   * to `onPressLevel`.
   */
  levels: readonly { RouteName: string }[];
  /** The current level's index. */
  position: number;
  choices: readonly (RouteOption | undefined)[];
  routeName: string | undefined;
  /**
   * Drawn as they come: the search text is not applied here, so the list must already be filtered
   * by it.
   */
  options: readonly Option[];
  status: LoadStatus;
  search: string;
  setSearch: (text: string) => void;
  retry: () => void;
}

export interface RouteCell<Option extends RouteOption> {
  option: Option;
  chosen: boolean;
  onPress: () => void;
}

interface RoutePanesProps<Option extends RouteOption> {
  route: RouteState<Option>;
  /**
   * "list": options with a tick, where each level shows its name or its choice. "pills": options in two columns, where
   * each level shows both.
   */
  look: 'list' | 'pills';
  /**
   * Only the "pills" look passes these on. The "list" look sets its own clear button and ignores
   * them.
   */
  searchBox?: Pick<SearchPillProps, 'maxLength' | 'offersClear' | 'onClear'>;
  /** Draws the options with `render`, in this many columns. */
  cells?: { columns: number; render: (cell: RouteCell<Option>) => ReactElement };
  /** Puts a tag in the corner of a pill. */
  isRecommended?: (option: Option) => boolean;
  /**
   * Comes only from a level that has a choice, since the others are disabled.
   */
  onPressLevel: (index: number) => void;
  onPressOption: (option: Option) => void;
}

/** The levels on the left, and the current level's options on the right. */
export function RoutePanes<Option extends RouteOption>({
  route,
  look,
  searchBox,
  cells,
  isRecommended,
  onPressLevel,
  onPressOption,
}: RoutePanesProps<Option>) {
  // `undefined` while the current level has no choice. No option's `Id` equals that, so nothing is
  // marked as chosen.
  const chosenId = route.choices[route.position]?.Id;
  // `cells` decides the columns before `look` does, but `look` still decides how the levels and
  // the search box appear.
  const columns = cells?.columns ?? (look === 'pills' ? 2 : 1);

  const renderOption = ({ item }: { item: Option }) => {
    const onPress = () => onPressOption(item);
    // A custom cell takes the place of both looks, so its `render` must attach `onPress` and draw
    // any tag itself.
    if (cells) return cells.render({ option: item, chosen: item.Id === chosenId, onPress });
    const option = { height: OPTION_HEIGHT, onPress };
    if (look === 'list') return <TickRow {...option} text={item.Name} ticked={item.Id === chosenId} />;
    // Only this branch draws the tag. Each slot takes half the list's width, to fit the two
    // columns.
    return (
      <View style={styles.slot}>
        <OptionChip {...option} label={item.Name} shape="pill" lines={2} chosen={item.Id === chosenId} />
        {isRecommended?.(item) && <Text style={styles.tag}>推荐</Text>}
      </View>
    );
  };

  return (
    <View style={styles.panes}>
      <View style={styles.levels}>
        <ScrollView role="tablist" keyboardShouldPersistTaps="handled">
          {route.levels.map(({ RouteName }, index) => (
            <Level
              key={index}
              name={RouteName}
              choice={route.choices[index]?.Name}
              isCurrent={index === route.position}
              showsBoth={look === 'pills'}
              onPress={() => onPressLevel(index)}
            />
          ))}
        </ScrollView>
      </View>
      <View style={styles.options}>
        <RouteSearch route={route} look={look} box={searchBox} />
        {route.status === 'ready' ? (
          <FlatList
            // A new list for each number of columns, which a native list cannot change.
            key={columns}
            role="radiogroup"
            data={route.options}
            numColumns={columns}
            keyExtractor={(_option, index) => String(index)}
            renderItem={renderOption}
            ListEmptyComponent={<CommonEmptyWithLine hideImg topMargin={56} />}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
            contentContainerStyle={[look === 'pills' && styles.grid, isRecommended && styles.tagged]}
          />
        ) : (
          <LoadState status={route.status} onRetry={route.retry} />
        )}
      </View>
    </View>
  );
}

interface RouteSearchProps extends Pick<RoutePanesProps<RouteOption>, 'route' | 'look'> {
  box: RoutePanesProps<RouteOption>['searchBox'];
}

function RouteSearch({ route, look, box }: RouteSearchProps) {
  const { search, setSearch, routeName } = route;
  // The text goes on as typed, outer spaces included. The placeholder is the full route name, or a
  // fixed text until that is known.
  if (look === 'pills')
    return <SheetSearch {...box} text={search} placeholder={routeName ?? '游戏区'} onChange={setSearch} />;
  // Drops the first "游戏" from the route name, so "游戏大区" gives "搜索大区", and a missing name gives
  // "搜索区". Trimming makes a text of only spaces equal to no search.
  return (
    <SheetSearch
      text={search}
      placeholder={`搜索${routeName?.replace('游戏', '') ?? '区'}`}
      offersClear={search !== ''}
      onChange={(text) => setSearch(text.trim())}
    />
  );
}

interface LevelProps {
  name: string;
  choice?: string;
  isCurrent: boolean;
  showsBoth: boolean;
  onPress: () => void;
}

/**
 * A level without a choice is disabled, even the current one, so a tap can only open a level that
 * holds a choice. With `showsBoth`, the name stands above the choice or a prompt. Otherwise the
 * choice replaces the name.
 */
function Level({ name, choice, isCurrent, showsBoth, onPress }: LevelProps) {
  return (
    <Touchable
      label={choice === undefined ? name : `${name}：${choice}`}
      role="tab"
      aria-selected={isCurrent}
      disabled={choice === undefined}
      onPress={onPress}
      style={[styles.level, isCurrent && styles.current]}
    >
      {isCurrent && <View style={styles.marker} />}
      {showsBoth && <Text style={styles.levelName}>{name}</Text>}
      <Text numberOfLines={1} style={[styles.choice, choice === undefined && styles.unchosen]}>
        {choice ?? (showsBoth ? '请选择' : name)}
      </Text>
    </Touchable>
  );
}

/**
 * The marker's 20 above and 16 of height leave 20 below in a level of 56, which centres it. A tag
 * rises 7 above its slot, so `tagged` adds 8 above the first row, and the 10 below each slot makes
 * room in the rows after it.
 */
const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row' },
  levels: { width: 138, backgroundColor: CommonLineColor },
  options: { flex: 1, paddingTop: space.md, overflow: 'hidden' },
  grid: { paddingHorizontal: space.sm },
  tagged: { paddingTop: 8 },
  slot: { width: '50%', paddingHorizontal: space.xs, paddingBottom: 10 },
  tag: {
    position: 'absolute',
    top: -7,
    right: space.xs,
    paddingHorizontal: 5,
    borderRadius: radius.sm,
    borderBottomLeftRadius: 0,
    backgroundColor: ThemeColor,
    fontSize: fontSize.tiny,
    lineHeight: 14,
    color: CommonWhite,
  },
  level: { height: 56, justifyContent: 'center', gap: space.xxs, paddingHorizontal: space.lg },
  current: { backgroundColor: CommonWhite },
  marker: {
    position: 'absolute',
    top: 20,
    left: 0,
    width: 3,
    height: 16,
    borderRadius: radius.xs,
    backgroundColor: ThemeColor,
  },
  levelName: { fontSize: 11, color: CommonLightGrayColor },
  choice: { fontSize: fontSize.body, color: ThemeColor },
  unchosen: { color: CommonLightGrayColor },
});
