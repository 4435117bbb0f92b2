/*
 * Lays out the code entry: the boxes, a resend button, the submit button and two alerts. The
 * component keeps no state of its own; `useCodeEntry` supplies the code, the actions and the props
 * of the alerts.
 */
import { StyleSheet, View } from 'react-native';
import { SendCodeButton } from '#/components/inputs/SendCodeButton';
import { AccountLockAlert } from '#/components/login/AccountLockAlert';
import { DeleteAccountAlert } from '#/components/login/DeleteAccountAlert';
import { space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { FormPage } from '#/screens/login/parts/FormPage';
import { CODE_LENGTH } from '#/screens/login/parts/limits';
import { SubmitButton } from '#/screens/login/parts/SubmitButton';
import { CodeBoxes } from './CodeBoxes';
import { useCodeEntry } from './useCodeEntry';

/**
 * Splits eleven digits for easier reading: '13800000001' becomes '138 0000 0001'. Text of another
 * shape doesn't match and is shown unchanged.
 */
const inGroups = (phone: string) => phone.replace(/^(\d{3})(\d{4})(\d{4})$/, '$1 $2 $3');

/** Takes the SMS code that finishes a login, the binding of a phone, or an activation. */
export function CodeLoginInputCode({ route }: ScreenProps<'CodeLoginInputCode'>) {
  const entry = useCodeEntry(route);

  return (
    <FormPage title="输入短信验证码" subtitle={`6位验证码已发送至+86 ${inGroups(route.params.phone)}`}>
      <CodeBoxes code={entry.code} onChange={entry.setCode} />
      <View style={styles.resend}>
        {entry.resendButton.label !== '' && <SendCodeButton {...entry.resendButton} />}
      </View>
      <SubmitButton
        label="确定"
        enabled={entry.code.length === CODE_LENGTH}
        submit={entry.confirm}
        style={styles.submit}
      />
      <AccountLockAlert {...entry.lockAlert} />
      <DeleteAccountAlert {...entry.cancellationAlert} />
    </FormPage>
  );
}

/**
 * The resend row has a fixed height, so the submit button doesn't jump when the resend button
 * appears in a row that was empty.
 */
const styles = StyleSheet.create({
  resend: { flexDirection: 'row', justifyContent: 'flex-end', height: 40, marginTop: space.sm },
  submit: { marginTop: space.lg },
});
