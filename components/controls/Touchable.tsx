import { use, useState } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { CellIndex } from '#/components/lists/ListCell';
import { inTime } from '#/core/dates/spans';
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

/** Most answers come sooner, and a sign for them would only flicker. */
const SIGN_AFTER_MS = 300;
/** Some work never ends: an older browser does not tell that its file dialog was cancelled. */
const SIGN_ENDS_MS = 60_000;

/**
 * What every control does with a press: runs it, if its screen is in front, and gives the look of the control while what it
 * has begun is taking long. On a poor line nothing else may show for seconds.
 */
export function useLastingPress(onPress: (() => unknown) | undefined) {
  const heedPress = useHeedPress();
  const index = use(CellIndex);
  const [lasting, setLasting] = useState<readonly { index?: number }[]>([]);

  function press(event: GestureResponderEvent) {
    noteTap(event);
    const work = heedPress() && onPress?.();
    if (!(work instanceof Promise)) return;
    const one = { index };
    const sign = setTimeout(() => setLasting((all) => [...all, one]), SIGN_AFTER_MS);
    void inTime(work, SIGN_ENDS_MS, undefined).finally(() => {
      clearTimeout(sign);
      setLasting((all) => all.filter((each) => each !== one));
    });
  }
  // The cell of a list can hold another row by now.
  return { press, sign: lasting.some((each) => each.index === index) && styles.waiting };
}

/**
 * Everything that can be pressed, while its screen is in front. States go in as `aria-checked`, `aria-selected` and
 * `aria-expanded`: the web build drops `accessibilityState`. It looks pressed for as long as the promise that `onPress`
 * returns is open, unless it says itself that it is busy.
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
  const { press, sign } = useLastingPress(onPress);
  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={onPress && press}
      style={({ pressed }) => [
        style,
        pressed && feedback !== 'none' && styles[feedback],
        !rest['aria-busy'] && sign,
      ]}
      {...(submits && { dataSet: { submits: true } })}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  fade: { opacity: 0.65 },
  highlight: { backgroundColor: '#F2F3F5' },
  waiting: { opacity: 0.5 },
});
