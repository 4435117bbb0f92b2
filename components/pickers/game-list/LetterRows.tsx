/*
 * Draws the rows of the list that stand under the letters: a heading, a game, or a line for a
 * letter without games. Their heights come from `ROW_HEIGHT`, the table from which `layOut`
 * computes the scroll offsets, so a row drawn at another height would make jumps miss their
 * heading.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { GameListRow } from '#/core/api/game/games';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { GameIcon } from './GameIcon';
import { ROW_HEIGHT } from './geometry';

/**
 * The first heading loses its top padding of 6 but keeps its height of 36, so the offsets of the
 * rows below it do not change.
 */
export function LetterHeading({ letter }: { letter: string }) {
  return (
    <View style={[styles.heading, letter === 'A' && styles.firstHeading]}>
      <Text role="heading" style={styles.text}>
        {letter}
      </Text>
    </View>
  );
}

/**
 * The name is cut to one line because the row cannot grow: its height is fixed at 60.
 */
export function GameItem({ game, onPress }: { game: GameListRow; onPress: () => void }) {
  return (
    <Touchable label={game.Name} onPress={onPress} style={styles.game}>
      <GameIcon icon={game.Icon} />
      <Text numberOfLines={1} style={styles.text}>
        {game.Name}
      </Text>
    </Touchable>
  );
}

export function NoGames() {
  return <Text style={styles.noGames}>暂无游戏</Text>;
}

const styles = StyleSheet.create({
  heading: { height: ROW_HEIGHT.sectionTitle, paddingTop: 6, paddingLeft: space.lg },
  firstHeading: { paddingTop: 0 },
  text: {
    flexShrink: 1,
    fontSize: fontSize.body,
    lineHeight: 20,
    fontWeight: '500',
    color: CommonTitleGrayColor,
  },
  game: {
    height: ROW_HEIGHT.gameItem,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    // Leaves room for the letter index.
    marginRight: 60,
    paddingLeft: space.lg,
    paddingBottom: space.md,
  },
  noGames: {
    height: ROW_HEIGHT.placeholder,
    paddingLeft: space.lg,
    fontSize: fontSize.body,
    color: '#666666',
  },
});
