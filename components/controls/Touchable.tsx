import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useHeedPress } from '#/core/navigation/useHeedPress';
import { noteTap } from '#/core/platform/gestures/doubleTap';

type Naming =
  /** What a screen reader says, and what tests find the control by. */
  | { label: string; labelledByContent?: never }
  /** For rows and cards, whose own texts say more than any label would. */
  | { labelledByContent: true; label?: never };

export type TouchableProps = Naming &
  Omit<PressableProps, 'style' | 'onPress'> & {
    onPress?: () => void;
    style?: StyleProp<ViewStyle>;
    /** How a press shows: `fade` for buttons, `highlight` for rows. */
    feedback?: 'fade' | 'highlight' | 'none';
    /** In a browser, Enter in a field of the same page or dialog presses it. */
    submits?: boolean;
  };

/**
 * Everything that can be pressed, while its screen is in front. States go in as `aria-checked`, `aria-selected` and
 * `aria-expanded`: the web build drops `accessibilityState`.
 */
export function Touchable({
  label,
  labelledByContent: _labelledByContent,
  role = 'button',
  feedback = 'fade',
  submits = false,
  style,
  onPress,
  ...rest
}: TouchableProps) {
  const heedPress = useHeedPress();
  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={
        onPress &&
        ((event) => {
          noteTap(event);
          if (heedPress()) onPress();
        })
      }
      style={({ pressed }) => [style, pressed && feedback !== 'none' && styles[feedback]]}
      {...(submits && { dataSet: { submits: true } })}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  fade: { opacity: 0.65 },
  highlight: { backgroundColor: '#F2F3F5' },
});
