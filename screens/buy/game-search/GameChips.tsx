import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { GameListRow } from '#/core/api/game/games';
import { CommonLineColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

interface GameChipsProps {
  title: string;
  /** Stands at the right end of the title row. */
  action?: ReactNode;
  games: GameListRow[];
  onPress: (game: GameListRow) => void;
}

/** A titled section of games, or nothing when there are none. */
export function GameChips({ title, action, games, onPress }: GameChipsProps) {
  if (games.length === 0) return null;

  return (
    <View role="group" aria-label={title} style={styles.section}>
      <View style={[CommonStyle.viewRowBetween, styles.titleRow]}>
        <Text role="heading" style={CommonStyle.text15DefaultBoldStyle}>
          {title}
        </Text>
        {action}
      </View>
      <View style={styles.chips}>
        {games.map((game) => (
          <Touchable key={game.Id} label={game.Name} onPress={() => onPress(game)} style={styles.chip}>
            <Text numberOfLines={2} style={CommonStyle.text13Common444444}>
              {game.Name}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: space.sm, paddingBottom: space.xs },
  titleRow: { height: 44, alignItems: 'center', paddingLeft: space.lg, paddingRight: space.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: space.lg },
  chip: {
    maxWidth: '100%',
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radius.xl,
    backgroundColor: CommonLineColor,
  },
});
