/*
 * Draws the tabs that narrow the game list to one class, with an optional history link at the
 * right end. The row keeps no selection of its own: a press reports the class to the parent, which
 * passes it back as the selected one, and only then does the highlight move. The list makes this
 * row sticky, so other rows pass beneath it and its background has to cover them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { GameClass } from '#/core/api/game/games';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { pushScreen } from '#/core/navigation/navigate';
import { ROW_HEIGHT } from './geometry';

/**
 * The order here is the order on screen. Labels must differ, as they also serve as React keys.
 */
const TABS = [
  { label: '全部', gameClass: GameClass.All },
  { label: '端游', gameClass: GameClass.Pc },
  { label: '手游', gameClass: GameClass.Mobile },
];

/**
 * The gradient runs from left to right at half height, so the bar starts transparent and ends in
 * full colour.
 */
const BAR_COLORS = ['rgba(255,124,54,0)', '#FF7C36'] as const;
const LINK_COLOR = '#666666';

interface GameClassRowProps {
  selected: GameClass;
  onSelect: (gameClass: GameClass) => void;
  showHistory: boolean;
}

export function GameClassRow({ selected, onSelect, showHistory }: GameClassRowProps) {
  // The throttle keeps a double tap from pushing the history screen twice. The tabs need none:
  // pressing the same one again sets the same class and repeats the jump.
  const openHistory = useThrottledPress(() => pushScreen('PublishHistoryList', { title: '' }), 1500);

  return (
    <View style={styles.row}>
      <View role="tablist" style={styles.tabs}>
        {TABS.map(({ label, gameClass }) => (
          <GameClassItem
            key={label}
            label={label}
            isSelected={gameClass === selected}
            onPress={() => onSelect(gameClass)}
          />
        ))}
      </View>
      {showHistory && (
        <Touchable label="历史选择" onPress={openHistory} style={styles.link}>
          <Text style={styles.linkText}>历史选择</Text>
          <ChevronRight size={14} color={LINK_COLOR} />
        </Touchable>
      )}
    </View>
  );
}

interface GameClassItemProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The bar is positioned absolutely, so it takes no room and the label does not shift when
 * selected. It stands before the text in order to be drawn behind it.
 */
function GameClassItem({ label, isSelected, onPress }: GameClassItemProps) {
  return (
    <Touchable role="tab" label={label} aria-selected={isSelected} onPress={onPress} style={styles.tab}>
      {isSelected && (
        <LinearGradient
          colors={BAR_COLORS}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={styles.bar}
        />
      )}
      <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
    </Touchable>
  );
}

/**
 * The height comes from the shared geometry because the list is given computed row positions and
 * does not measure them. The bar does not follow that height: it covers 33 to 43 from the top, and
 * has to be moved by hand if the row changes.
 */
const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT.gameClass,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
    backgroundColor: CommonWhite,
  },
  tabs: { flexDirection: 'row' },
  tab: { width: 60, justifyContent: 'center' },
  bar: { position: 'absolute', top: 33, left: 0, width: 38, height: 10, borderRadius: radius.md },
  label: { fontSize: fontSize.title, color: CommonTitleGrayColor },
  selectedLabel: { fontSize: fontSize.heading, fontWeight: '600' },
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: fontSize.caption, color: LINK_COLOR },
});
