import Check from 'lucide-react-native/icons/check';
import Zap from 'lucide-react-native/icons/zap';
import { FlatList, StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface TickRowProps {
  text: string;
  ticked: boolean;
  /** Marks a saved preset. */
  marked?: boolean;
  height?: number;
  onPress: () => void;
}

export function TickRow({ text, ticked, marked, height = 45, onPress }: TickRowProps) {
  return (
    <Touchable
      label={text}
      role="radio"
      aria-checked={ticked}
      feedback="highlight"
      onPress={onPress}
      style={[styles.row, { height }]}
    >
      {marked && <Zap size={14} color={ThemeColor} fill={ThemeColor} />}
      <Text numberOfLines={2} style={[styles.text, ticked && styles.ticked]}>
        {text}
      </Text>
      {ticked && <Check size={18} color={ThemeColor} />}
    </Touchable>
  );
}

interface TickListProps {
  options: readonly string[];
  ticked: number;
  /** Marks every row but the first, which stands for using no preset. */
  marksPresets?: boolean;
  onPress: (index: number) => void;
}

const Separator = () => <CommonSeparator rightMargin={space.md} />;

export function TickList({ options, ticked, marksPresets, onPress }: TickListProps) {
  return (
    <FlatList
      role="radiogroup"
      data={options}
      keyExtractor={(_text, index) => String(index)}
      ItemSeparatorComponent={Separator}
      renderItem={({ item, index }) => (
        <TickRow
          text={item}
          ticked={index === ticked}
          marked={marksPresets && index > 0}
          onPress={() => onPress(index)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: space.lg },
  text: { flex: 1, fontSize: fontSize.body, color: CommonTitleGrayColor },
  ticked: { color: ThemeColor, fontWeight: '500' },
});
