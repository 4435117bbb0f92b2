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
  /** As wide as its word needs, where buttons of one width would not fit. */
  isFitted?: boolean;
  /** As that of `Touchable`. */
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
      // The spinner takes room of its own.
      style={[styles.button, (isFitted || busy) && styles.fitted, { borderColor }]}
      textStyle={text}
    />
  );
}

const styles = StyleSheet.create({
  // Four of them fit the narrowest phones only by shrinking.
  button: {
    width: 72,
    height: 30,
    flexShrink: 1,
    paddingHorizontal: 0,
    borderWidth: StyleSheet.hairlineWidth,
  },
  fitted: { width: 'auto', minWidth: 52, paddingHorizontal: 10 },
});
