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
import { withTimeLimit } from '#/core/dates/spans';
import { usePressGuard } from '#/core/navigation/usePressGuard';
import { recordTap } from '#/core/platform/gestures/doubleTap';

type Naming =
  /** What a screen reader says, and what tests find the control by. */
  | { label: string; labelledByContent?: never }
  /** For rows and cards: a screen reader reads their own texts, which say more than a label. */
  | { labelledByContent: true; label?: never };

export type TouchableProps = Naming &
  Omit<PressableProps, 'style' | 'onPress'> & {
    onPress?: () => void;
    style?: StyleProp<ViewStyle>;
    /** How a press shows: `fade` for buttons, `highlight` for rows. */
    feedback?: 'fade' | 'highlight' | 'none';
    /** In a browser, Enter in a field of the same page or dialog presses this control. */
    submits?: boolean;
  };

/** Dims the control only after this long. Most presses finish sooner, and the control would only flicker. */
const DIM_AFTER_MS = 300;
/** Dimming ends after this time, as some work never does: old browsers don't report a cancelled file dialog. */
const DIM_AT_MOST_MS = 60_000;

/**
 * Runs a press if its screen is in front. Dims the control until the promise that `onPress` returned has settled. On a
 * slow connection, nothing else may show for seconds that the app is busy.
 */
export function useLastingPress(onPress: (() => unknown) | undefined) {
  const mayPress = usePressGuard();
  const index = use(CellIndex);
  const [pending, setPending] = useState<readonly { index?: number }[]>([]);

  function press(event: GestureResponderEvent) {
    recordTap(event);
    const work = mayPress() && onPress?.();
    if (!(work instanceof Promise)) return;
    const one = { index };
    const timer = setTimeout(() => setPending((all) => [...all, one]), DIM_AFTER_MS);
    void withTimeLimit(work, DIM_AT_MOST_MS, undefined).finally(() => {
      clearTimeout(timer);
      setPending((all) => all.filter((each) => each !== one));
    });
  }
  // Dim only the row that was pressed: a list may have reused this cell for another row.
  return { press, dimmed: pending.some((each) => each.index === index) && styles.waiting };
}

/**
 * Every control that can be pressed. Presses count only while its screen is in front. Pass its states as
 * `aria-checked`, `aria-selected` and `aria-expanded`, since the web build drops `accessibilityState`. The control is
 * dimmed until the promise that `onPress` returned has settled, unless it is `aria-busy`.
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
  const { press, dimmed } = useLastingPress(onPress);
  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={onPress && press}
      style={({ pressed }) => [
        style,
        pressed && feedback !== 'none' && styles[feedback],
        !rest['aria-busy'] && dimmed,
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
