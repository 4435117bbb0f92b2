import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { TextField } from '#/components/inputs/TextField';
import { CommonCCCCCC, CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { keepFieldFocus, useBlurOnKeyboardHide } from '#/core/platform/keyboard';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { FieldVisit } from '#/screens/order-confirm/amount/useFieldVisit';

const THROTTLE_MS = 1000;

interface StepperProps {
  /** Names the field, and its buttons as "减少…" and "增加…". */
  label: string;
  /** Digits, or empty while the user types. */
  count: string;
  least: number;
  stock: number;
  /** Toasted when minus is pressed at the least count. */
  leastToast?: string;
  /** From `useFieldVisit`: whether the typed text has yet to be applied. */
  visit: FieldVisit;
  /** Must call `visit.settle`, as every press does. */
  onStep: (count: string) => void;
  onChangeText: (text: string) => void;
  /** Called when the input ends: on blur, which also follows when the keyboard hides. */
  onLeave: () => void;
}

export function Stepper({
  label,
  count,
  least,
  stock,
  leastToast,
  visit,
  onStep,
  onChangeText,
  onLeave,
}: StepperProps) {
  const field = useBlurOnKeyboardHide();
  const pieces = Number(count);
  const minus = useThrottledPress(() => {
    if (pieces > least) onStep(String(pieces - 1));
    else if (leastToast) ToastUtil.showText(leastToast);
  }, THROTTLE_MS);
  const plus = useThrottledPress(() => {
    if (pieces < stock) onStep(String(pieces + 1));
    else ToastUtil.showText('库存只有这么多了呢');
  }, THROTTLE_MS);
  const look = (isActive: boolean) => ({
    size: 16,
    box: 32,
    color: isActive ? CommonTitleGrayColor : CommonCCCCCC,
    // Keep the focus in the field. A blur can raise the count, and the same press would step from the raised count.
    ...keepFieldFocus,
  });

  return (
    <View style={styles.stepper}>
      <IconButton label={`减少${label}`} icon={Minus} {...look(pieces > least)} onPress={minus} />
      <TextField
        ref={field}
        label={label}
        value={count}
        keyboardType="number-pad"
        returnKeyType="done"
        onFocus={visit.enter}
        onChangeText={(text) => {
          visit.type();
          onChangeText(text);
        }}
        onBlur={() => {
          if (visit.leave()) onLeave();
        }}
        style={styles.field}
      />
      <IconButton label={`增加${label}`} icon={Plus} {...look(pieces < stock)} onPress={plus} />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  field: {
    width: 48,
    height: 28,
    alignSelf: 'center',
    borderRadius: radius.sm,
    backgroundColor: CommonF7F8FC,
    fontSize: fontSize.body,
    fontWeight: '600',
    textAlign: 'center',
  },
});
