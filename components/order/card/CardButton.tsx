import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonBoderGrayColor, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';

const TONES = {
  theme: { color: ThemeColor, borderColor: ThemeColor },
  green: { color: '#3DD256', borderColor: '#3DD256' },
  grey: { color: CommonSubTitleGrayColor, borderColor: CommonBoderGrayColor, fontWeight: '400' },
} as const;

interface CardButtonProps {
  label: string;
  tone?: keyof typeof TONES;
  /** Only as wide as its label, where buttons of equal width wouldn't fit. */
  isFitted?: boolean;
  /** In a browser, Enter in a field of the same page or dialog presses the button. */
  submits?: boolean;
  busy?: boolean;
  onPress: () => void;
}

/** A button at the foot of an `OrderCard`. */
export function CardButton({ label, tone = 'grey', isFitted, submits, busy, onPress }: CardButtonProps) {
  const { borderColor, ...text } = TONES[tone];
  return (
    <Button
      label={label}
      size="small"
      variant="neutral"
      submits={submits}
      busy={busy}
      onPress={onPress}
      // The spinner needs extra width.
      style={[styles.button, (isFitted || busy) && styles.fitted, { borderColor }]}
      textStyle={text}
    />
  );
}

const styles = StyleSheet.create({
  // On the narrowest phones, four buttons fit only if they shrink.
  button: {
    width: 72,
    height: 30,
    flexShrink: 1,
    paddingHorizontal: 0,
    borderWidth: StyleSheet.hairlineWidth,
  },
  fitted: { width: 'auto', minWidth: 52, paddingHorizontal: 10 },
});
