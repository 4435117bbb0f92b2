import Check from 'lucide-react-native/icons/check';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface ChoiceRowProps {
  name: string;
  isMarked: boolean;
  onPress: () => void;
}

/** A row of a panel in which one row is chosen. */
export function ChoiceRow({ name, isMarked, onPress }: ChoiceRowProps) {
  return (
    <Touchable
      label={name}
      role="radio"
      feedback="highlight"
      aria-checked={isMarked}
      onPress={onPress}
      style={styles.row}
    >
      <Text numberOfLines={1} style={[styles.name, isMarked && styles.marked]}>
        {name}
      </Text>
      {isMarked && <Check size={16} color={ThemeColor} strokeWidth={2.4} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, height: 44, paddingHorizontal: space.lg },
  name: { flex: 1, fontSize: fontSize.body, color: CommonTitleGrayColor },
  marked: { fontWeight: '600', color: ThemeColor },
});
