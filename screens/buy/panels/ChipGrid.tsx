import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '#/core/constants/theme';
import { Chip, type ChipLook } from './Chip';

interface ChipGridProps<Item> extends ChipLook {
  items: readonly Item[];
  labelOf: (item: Item) => string;
  isChosen: (item: Item, index: number) => boolean;
  onPress: (item: Item, index: number) => void;
  /** Draws a label otherwise than as plain text. */
  renderLabel?: (label: string) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Choices as chips, three to a row, 12 points in from both sides of whatever holds the grid. */
export function ChipGrid<Item>({
  items,
  labelOf,
  isChosen,
  onPress,
  renderLabel,
  style,
  ...look
}: ChipGridProps<Item>) {
  const chips = items.map((item, index) => ({
    item,
    index,
    label: labelOf(item),
    chosen: isChosen(item, index),
  }));

  return (
    <View style={[styles.grid, style]}>
      {chips.map(({ item, index, label, chosen }) => (
        <View key={index} style={styles.cell}>
          <Chip {...look} label={label} chosen={chosen} onPress={() => onPress(item, index)}>
            {renderLabel?.(label)}
          </Chip>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.sm },
  cell: { width: '33.33%', paddingTop: 10, paddingHorizontal: space.xs },
});
