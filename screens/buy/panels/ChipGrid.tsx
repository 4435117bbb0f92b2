import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '#/core/constants/theme';
import { useStableCallback } from '#/core/hooks/useStableCallback';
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

interface CellProps extends ChipLook {
  label: string;
  chosen: boolean;
  place: number;
  onPress: (place: number) => void;
  renderLabel?: (label: string) => ReactNode;
}

/** Memoised, since a tap changes only one or two of hundreds of chips. */
const Cell = memo(function Cell({ place, onPress, renderLabel, ...chip }: CellProps) {
  return (
    <View style={styles.cell}>
      <Chip {...chip} onPress={() => onPress(place)}>
        {renderLabel?.(chip.label)}
      </Chip>
    </View>
  );
});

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
  const press = useStableCallback((place: number) => {
    for (const item of items.slice(place, place + 1)) onPress(item, place);
  });

  return (
    <View style={[styles.grid, style]}>
      {items.map((item, place) => (
        <Cell
          key={place}
          {...look}
          label={labelOf(item)}
          chosen={isChosen(item, place)}
          place={place}
          onPress={press}
          renderLabel={renderLabel}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.sm },
  cell: { width: '33.33%', paddingTop: 10, paddingHorizontal: space.xs },
});
