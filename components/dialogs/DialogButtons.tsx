import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, hairlineColor, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const THROTTLE_MS = 1000;
const NARROW_WINDOW = 360;
/** A longer label gets smaller text in a narrow window, if there are two buttons. */
const USUAL_LENGTH = 7;
const LINE = hairlineColor('#B1AFB1');

export interface DialogButtonsProps {
  /** Without this text there is no cancel button. */
  cancel?: string;
  sure?: string;
  cancelClick?: () => void;
  sureClick?: () => void;
}

/** The row at a dialog's foot. After a press, a button ignores further presses for a second. */
export function DialogButtons({
  cancel,
  sure = '确定',
  cancelClick,
  sureClick,
  sureDisabled,
  sureColor = ThemeColor,
}: DialogButtonsProps & { sureDisabled?: boolean; sureColor?: string }) {
  const onCancel = useThrottledPress(cancelClick, THROTTLE_MS);
  const onSure = useThrottledPress(sureClick, THROTTLE_MS);
  const isNarrow = useWindowDimensions().width < NARROW_WINDOW;
  const text = [
    styles.text,
    isNarrow && cancel && Math.max(cancel.length, sure.length) > USUAL_LENGTH && styles.small,
  ];

  return (
    <View style={styles.row}>
      {cancel ? (
        <Touchable
          label={cancel}
          feedback="highlight"
          onPress={onCancel}
          style={[styles.button, styles.cancel]}
        >
          <Text style={[text, styles.cancelText]}>{cancel}</Text>
        </Touchable>
      ) : null}
      <Touchable
        submits
        label={sure}
        feedback="highlight"
        disabled={sureDisabled}
        onPress={onSure}
        style={styles.button}
      >
        <Text style={[text, { color: sureColor }, sureDisabled && styles.disabled]}>{sure}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 48, borderTopWidth: 0.5, borderTopColor: LINE },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.xs },
  cancel: { borderRightWidth: 0.5, borderRightColor: LINE },
  text: { fontSize: fontSize.label, textAlign: 'center' },
  small: { fontSize: fontSize.note },
  disabled: { opacity: 0.5 },
  cancelText: { color: CommonLightGrayColor },
});
