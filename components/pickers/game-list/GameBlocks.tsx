/*
 * Draws the recent and the hot games as two titled grids of icons, stacked in one view. The
 * container hands in both lists with one press handler, and gets back the measured height of the
 * whole view, without which it does not know where the letters further down begin. A block without
 * games draws nothing, so the height depends on the lists and is reported again when the layout
 * changes.
 */
import type { LucideIcon } from 'lucide-react-native';
import Clock from 'lucide-react-native/icons/clock';
import Flame from 'lucide-react-native/icons/flame';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { GameListRow } from '#/core/api/game/games';
import { Common333333, CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { GameIcon } from './GameIcon';

/**
 * Counts code points, because spreading a string splits it that way, so an emoji stored as a
 * surrogate pair is not cut in half. A name of seven characters shows its first five without an
 * ellipsis, while the label keeps the full name.
 */
const NAME_LENGTH = 5;
/**
 * Must agree with the cell width in the styles. The container also divides by it to tell when the
 * height can change: 5 hot games fill 1 line, 6 need 2.
 */
export const CELLS_IN_A_ROW = 5;

interface GameBlocksProps {
  recent: GameListRow[];
  hot: GameListRow[];
  onPress: (game: GameListRow) => void;
  /**
   * Gets the height of both blocks together, padding included. With no games at all the view has
   * no padding, and the 0 it then reports is a real height, which is why the check looks at the
   * width.
   */
  onHeight: (height: number) => void;
}

export function GameBlocks({ recent, hot, onPress, onHeight }: GameBlocksProps) {
  return (
    <View
      // An older browser takes a covered screen out of the layout, and reports a height of 0.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && onHeight(layout.height)}
      style={recent.length + hot.length > 0 && styles.blocks}
    >
      <Block title="最近选择" icon={Clock} games={recent} onPress={onPress} />
      <Block title="热门推荐" icon={Flame} games={hot} onPress={onPress} />
    </View>
  );
}

interface BlockProps {
  title: string;
  icon: LucideIcon;
  games: GameListRow[];
  onPress: (game: GameListRow) => void;
}

/**
 * Returns null for an empty list, so that neither a heading nor the gap between the blocks is left
 * behind.
 */
function Block({ title, icon: Icon, games, onPress }: BlockProps) {
  if (games.length === 0) return null;
  return (
    <View role="group" aria-label={title}>
      <View style={styles.heading}>
        <Icon size={17} color={ThemeColor} strokeWidth={2.2} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.grid}>
        {games.map((game) => (
          <Touchable key={game.Id} label={game.Name} onPress={() => onPress(game)} style={styles.cell}>
            <GameIcon icon={game.Icon} />
            <Text numberOfLines={1} ellipsizeMode="clip" style={styles.name}>
              {[...(game.Name ?? '')].slice(0, NAME_LENGTH).join('')}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: space.xl, paddingTop: 22, paddingBottom: space.sm },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: space.lg },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: space.md,
    paddingTop: space.md,
    paddingHorizontal: space.md,
  },
  // Not 20%: on some phones five such cells are rounded up, and no longer fit the line.
  cell: { width: '19.98%', alignItems: 'center', gap: 6 },
  name: { fontSize: 11, lineHeight: 16, color: Common333333 },
});
