import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/components/controls/Button';
import { space } from '#/core/constants/theme';
import { dismissKeyboard } from '#/core/platform/keyboard';

interface Props extends Pick<ButtonProps, 'label' | 'style'> {
  enabled: boolean;
  /** A `useSubmitLock`. */
  submit: { (): unknown; busy: boolean };
}

/** The one primary button of a login or recovery screen. */
export function SubmitButton({ label, enabled, submit, style }: Props) {
  // Closing the keyboard moves the page. If it closed earlier, the button would miss the press.
  function press() {
    dismissKeyboard();
    submit();
  }

  return (
    <Button
      submits
      label={label}
      disabled={!enabled}
      busy={submit.busy}
      onPress={press}
      style={[styles.button, enabled && styles.enabled, style]}
    />
  );
}

const styles = StyleSheet.create({
  button: { height: 48, marginTop: space.xxl },
  enabled: { boxShadow: '0 6px 16px rgba(255,101,13,0.26)' },
});
