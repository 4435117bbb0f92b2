import { StyleSheet, Text, View } from 'react-native';
import { CheckMark } from '#/components/controls/CheckMark';
import { Touchable } from '#/components/controls/Touchable';
import type { RouteCell } from '#/components/form/route/RoutePanes';
import { GameIcon } from '#/components/pickers/game-list/GameIcon';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { usePxToDp } from '#/core/hooks/usePxToDp';
import type { RecycleOption } from './useRecycleRoute';

const COLUMNS = 3;
/** Narrow phones have no room for three of this size. */
const ICON_SIZE = 56;

function GameItemView({ option: { Name, Icon }, chosen, onPress }: RouteCell<RecycleOption>) {
  const pxToDp = usePxToDp();
  return (
    <Touchable label={Name} role="radio" aria-checked={chosen} onPress={onPress} style={styles.cell}>
      <View>
        <GameIcon icon={Icon} size={Math.min(ICON_SIZE, pxToDp(ICON_SIZE))} />
        {chosen && (
          <View style={styles.mark}>
            <CheckMark checked size={18} />
          </View>
        )}
      </View>
      <Text numberOfLines={2} style={[styles.name, chosen && styles.chosen]}>
        {Name}
      </Text>
    </Touchable>
  );
}

/** How the panes draw games, which have a picture. */
export const GAME_CELLS = {
  columns: COLUMNS,
  render: (cell: RouteCell<RecycleOption>) => <GameItemView {...cell} />,
};

const styles = StyleSheet.create({
  cell: {
    width: `${100 / COLUMNS}%`,
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: space.xxs,
    paddingBottom: space.md,
  },
  mark: { position: 'absolute', right: -5, bottom: -5 },
  name: { fontSize: fontSize.caption, lineHeight: 16, textAlign: 'center', color: CommonTitleGrayColor },
  chosen: { color: ThemeColor },
});
