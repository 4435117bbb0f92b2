import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import type { GameListRow } from '#/core/api/game/games';
import { Common333333 } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

export const GAME_TILE_HEIGHT = 70;

export function GameTile({ game: { Id, Name, Icon }, width }: { game: GameListRow; width: number }) {
  const open = useThrottledPress(
    () => NavigationHelper.pushNextComponent('GoodsListViewNew', '', { gameId: Id }),
    1000,
  );

  return (
    <Touchable label={Name} onPress={open} style={[styles.tile, { width }]}>
      <Picture uri={smallRendition(Icon)} style={styles.icon} />
      <Text numberOfLines={1} style={styles.name}>
        {Name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { height: GAME_TILE_HEIGHT, alignItems: 'center', gap: 6 },
  icon: { width: 48, height: 48, borderRadius: 13 },
  name: { fontSize: fontSize.caption, lineHeight: 16, color: Common333333 },
});
