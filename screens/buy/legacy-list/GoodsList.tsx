/*
 * Lays out the screen and hands one shared state to its parts. `useLegacyList` turns the route
 * parameters into that state, which the search bar, filter bar, rows and panels read. Changes go
 * back through its functions, such as `apply` for a new keyword and `openPanel` for the drawer.
 * The panels come last, so that they are drawn over the rest.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { FILTER_BAR_HEIGHT, FilterBar } from './bars/FilterBar';
import { GoodsListSeach } from './bars/GoodsListSeach';
import { isFiltering } from './drawer/advancedFilter';
import { GoodsRows } from './GoodsRows';
import { Panels } from './Panels';
import { useLegacyList } from './useLegacyList';

const GLOW = ['#FFF1E6', '#FFDFC4'] as const;
/** How far below the header the drop-downs hang. The title and the filter bar fill that room. */
const DROP_DOWN_OFFSET = 100;

/** The older list of one game's goods, with drop-downs and a drawer. */
export function GoodsList({ route: { params = {} } }: ScreenProps<'GoodsList'>) {
  // Called once and passed down, so that the bars, the rows and the panels act on the same filters
  // and the same open panel.
  const state = useLegacyList(params);
  const { gameId, filters, goods, openPanel, apply } = state;

  return (
    <View style={styles.screen}>
      <FocusAwareStatusBar backgroundColor="transparent" barStyle="dark-content" />
      <LinearGradient colors={GLOW} style={styles.glow} />
      <GoodsListSeach
        userInput={filters.keyword}
        placeholder={params.name}
        filterSelect={isFiltering(filters.advanced)}
        onChangeSearchText={(keyword) => apply({ keyword })}
        showFilter={() => openPanel('drawer')}
        showMenus={() => openPanel('menu')}
      />
      <Text numberOfLines={1} style={styles.title}>
        {params.name}
      </Text>
      <View style={styles.sheet}>
        <FilterBar state={state} />
        <GoodsRows gameId={gameId} filters={filters} goods={goods} />
      </View>
      <Panels state={state} />
    </View>
  );
}

/**
 * The title takes 100 - 54 = 46, so title and bar always add up to `DROP_DOWN_OFFSET`, even if the
 * height of the bar changes. The glow is positioned absolutely and takes no room in this sum.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonWhite },
  glow: { position: 'absolute', top: 0, right: 0, left: 0, height: 220 },
  title: {
    height: DROP_DOWN_OFFSET - FILTER_BAR_HEIGHT,
    paddingHorizontal: space.lg,
    fontSize: fontSize.display,
    lineHeight: 32,
    fontWeight: 'bold',
    color: CommonTitleGrayColor,
  },
  sheet: { flex: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: CommonWhite },
});
