import Check from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface TickRowProps {
  text: string;
  ticked: boolean;
  /** Shown before the text. */
  icon?: ReactNode;
  height?: number;
  onPress: () => void;
}

export function TickRow({ text, ticked, icon, height = 45, onPress }: TickRowProps) {
  return (
    <Touchable
      label={text}
      role="radio"
      aria-checked={ticked}
      feedback="highlight"
      onPress={onPress}
      style={[styles.row, { height }]}
    >
      {icon}
      <Text numberOfLines={2} style={[styles.text, ticked && styles.ticked]}>
        {text}
      </Text>
      {ticked && <Check size={18} color={ThemeColor} />}
    </Touchable>
  );
}

interface TickListProps {
  options: readonly string[];
  ticked: number | undefined;
  /** One icon for each option. Some options can have none. */
  icons?: readonly ReactNode[];
  onPress: (index: number) => void;
}

const Separator = () => <CommonSeparator rightMargin={space.md} />;

export function TickList({ options, ticked, icons, onPress }: TickListProps) {
  return (
    <FlatList
      role="radiogroup"
      data={options}
      keyExtractor={(_text, index) => String(index)}
      ItemSeparatorComponent={Separator}
      renderItem={({ item, index }) => (
        <TickRow text={item} ticked={index === ticked} icon={icons?.[index]} onPress={() => onPress(index)} />
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: space.lg },
  text: { flex: 1, fontSize: fontSize.body, color: CommonTitleGrayColor },
  ticked: { color: ThemeColor, fontWeight: '500' },
});
