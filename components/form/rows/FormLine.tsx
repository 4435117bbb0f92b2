import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { useSpokenValue } from '#/core/platform/useSpokenValue';
import { Arrow, type Direction, RowLabel, type RowLabelProps, Veil } from './rowParts';
import { rowStyles } from './rowStyles';

interface FormLineProps extends RowLabelProps {
  /** Greys out the line, which then takes no touch. */
  isLocked?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The field or the value, and what follows it. */
  children?: ReactNode;
}

/** One line of a form, which begins with its label. */
export function FormLine({ isLocked, style, children, ...label }: FormLineProps) {
  return (
    <View style={[rowStyles.line, style, isLocked && rowStyles.untouchable]}>
      <RowLabel {...label} />
      {children}
      {isLocked && <Veil />}
    </View>
  );
}

interface ChosenValueProps {
  label: string;
  value?: string;
  placeholder?: string;
  arrow?: Direction;
  'aria-expanded'?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

/** The value chosen for a line. A tap on it opens the choice. */
export function ChosenValue({ value, placeholder, arrow, ...button }: ChosenValueProps) {
  const spoken = useSpokenValue(value);
  return (
    <Touchable {...button} {...spoken.control} hitSlop={12} style={rowStyles.valueSide}>
      <Text {...spoken.text} numberOfLines={1} style={[rowStyles.value, !value && rowStyles.placeholder]}>
        {value || placeholder}
      </Text>
      {arrow && <Arrow to={arrow} />}
    </Touchable>
  );
}
