import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Touchable } from '#/components/controls/Touchable';
import { GameClass } from '#/core/api/game/games';
import {
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { navigateTo } from '#/core/navigation/navigate';
import { GAME_TILE_HEIGHT, GameTile } from './GameTile';
import { useHotGames } from './useHotGames';

const TABS = [
  { label: '热门', gameClass: GameClass.All },
  { label: '手游', gameClass: GameClass.Mobile },
  { label: '端游', gameClass: GameClass.Pc },
];

const COLUMNS = 5;
const COLUMN_GAP = 5;
const ROW_GAP = 10;

export function GameCategory() {
  const { tab, games, select } = useHotGames();
  const room = useWindowDimensions().width - 2 * space.lg - (COLUMNS - 1) * COLUMN_GAP;

  return (
    <View>
      <View style={styles.head}>
        <View role="tablist" style={styles.tabs}>
          {TABS.map(({ label, gameClass }) => (
            <Tab key={label} label={label} isSelected={tab === gameClass} onPress={() => select(gameClass)} />
          ))}
        </View>
        <Touchable label="更多游戏" onPress={() => navigateTo('Buy')} style={styles.more}>
          <Text style={styles.moreText}>更多</Text>
          <ChevronRight size={14} color={CommonSubTitleGrayColor} />
        </Touchable>
      </View>
      <View style={[styles.grid, !games && styles.awaited]}>
        {games?.map((game) => (
          <GameTile key={game.Id} game={game} width={Math.floor(room / COLUMNS)} />
        ))}
      </View>
    </View>
  );
}

function Tab({ label, isSelected, onPress }: { label: string; isSelected: boolean; onPress(): void }) {
  return (
    <Touchable role="tab" label={label} aria-selected={isSelected} onPress={onPress} style={styles.tab}>
      {isSelected && (
        <View style={styles.underline}>
          <Svg aria-hidden width={36} height={12} viewBox="0 0 36 12">
            <Path d="M9 6q9 6 18 0" fill="none" stroke={ThemeColor} strokeWidth={3} strokeLinecap="round" />
          </Svg>
        </View>
      )}
      <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  head: { height: 50, flexDirection: 'row', justifyContent: 'space-between' },
  tabs: { flexDirection: 'row', gap: 20 },
  tab: { alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: fontSize.title, lineHeight: 26, color: CommonLightGrayColor },
  selectedLabel: { fontSize: fontSize.heading, fontWeight: '700', color: CommonTitleGrayColor },
  underline: { position: 'absolute', top: 31 },
  more: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.md },
  moreText: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: COLUMN_GAP, rowGap: ROW_GAP },
  // Keeps the page's height while a tab's games load.
  awaited: { height: 2 * GAME_TILE_HEIGHT + ROW_GAP },
});
