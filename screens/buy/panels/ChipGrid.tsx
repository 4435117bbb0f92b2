import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLineColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const CHOSEN_TEXT = '#FE7C2C';
const CHOSEN_GROUND = 'rgba(255, 236, 224, 1)';
const CHIP_HEIGHT = 36;
const ROW_GAP = 10;

interface ChipGridProps<Item> {
  items: readonly Item[];
  labelOf: (item: Item) => string;
  isChosen: (item: Item) => boolean;
  onPress: (item: Item, index: number) => void;
  /** Draws a label otherwise than as plain text. */
  renderLabel?: (label: string) => ReactNode;
  /** Also draws a border round a chosen chip. */
  outlined?: boolean;
  /** Smaller type, for a grid in a narrow column. */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Choices as chips, three to a row, 12 points in from both sides of whatever holds the grid. */
export function ChipGrid<Item>({
  items,
  labelOf,
  isChosen,
  onPress,
  renderLabel,
  outlined,
  compact,
  style,
}: ChipGridProps<Item>) {
  const chips = items.map((item, index) => ({ item, index, label: labelOf(item), chosen: isChosen(item) }));

  return (
    <View style={[styles.grid, style]}>
      {chips.map(({ item, index, label, chosen }) => (
        <View key={index} style={styles.cell}>
          <Touchable
            label={label}
            role="checkbox"
            aria-checked={chosen}
            onPress={() => onPress(item, index)}
            style={[styles.chip, chosen && styles.chosen, chosen && outlined && styles.outlined]}
          >
            <Text
              numberOfLines={1}
              style={[styles.text, compact && styles.small, chosen && styles.chosenText]}
            >
              {renderLabel ? renderLabel(label) : label}
            </Text>
          </Touchable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.sm },
  cell: { width: '33.33%', paddingTop: ROW_GAP, paddingHorizontal: space.xs },
  chip: {
    height: CHIP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: CommonLineColor,
  },
  chosen: { backgroundColor: CHOSEN_GROUND },
  outlined: { borderWidth: 1, borderColor: CHOSEN_TEXT },
  text: { maxWidth: '98%', fontSize: fontSize.note, color: CommonTitleGrayColor },
  small: { fontSize: fontSize.caption },
  chosenText: { fontWeight: '500', color: CHOSEN_TEXT },
});
