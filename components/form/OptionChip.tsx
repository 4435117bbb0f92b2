import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Common333333, CommonLineColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const SHAPES = {
  box: { rest: CommonLineColor, chosen: '#FEEBDD', borderRadius: radius.sm },
  pill: { rest: '#F9F9F9', chosen: '#FFEFE5', borderRadius: radius.pill },
};

export interface OptionChipProps {
  label: string;
  chosen: boolean;
  onPress: () => void;
  /** Several of these chips may be chosen together. */
  multiple?: boolean;
  shape?: keyof typeof SHAPES;
  height?: number;
  /** The greatest number of text lines. The chip grows with its text, and so do its neighbours. */
  lines?: 1 | 2 | 3;
  align?: 'center' | 'left';
  disabled?: boolean;
}

export function OptionChip({
  label,
  chosen,
  onPress,
  multiple,
  shape = 'box',
  height = 40,
  lines = 1,
  align = 'center',
  disabled,
}: OptionChipProps) {
  const look = SHAPES[shape];
  const box = {
    minHeight: height,
    paddingVertical: space.xxs,
    paddingHorizontal: align === 'center' ? space.xs : space.sm,
    borderRadius: look.borderRadius,
    borderColor: chosen ? ThemeColor : look.rest,
    backgroundColor: chosen ? look.chosen : look.rest,
  };
  return (
    <Touchable
      label={label}
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[styles.chip, box]}
    >
      <Text numberOfLines={lines} style={[styles.text, { textAlign: align }, chosen && styles.chosenText]}>
        {label}
      </Text>
    </Touchable>
  );
}

interface ChipGridProps {
  columns?: number;
  gap?: number;
  /** If the last line has only two chips, puts them at its left and right ends. */
  spread?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode[];
}

/** A few chips in columns of equal width. */
export function ChipGrid({ columns = 3, gap = space.sm, spread, style, children }: ChipGridProps) {
  const slot = { width: `${100 / columns}%`, paddingHorizontal: gap / 2 } as const;
  return (
    <View style={style}>
      <View style={[styles.grid, { marginHorizontal: -gap / 2, rowGap: gap }, spread && styles.spread]}>
        {children.map((chip, index) => (
          <View key={index} style={slot}>
            {chip}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexGrow: 1, justifyContent: 'center', borderWidth: 1 },
  text: { fontSize: fontSize.note, lineHeight: 16, color: Common333333 },
  chosenText: { color: ThemeColor, fontWeight: '500' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  spread: { justifyContent: 'space-between' },
});
