import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { FormRows } from '#/components/form/FormRows';
import { type Form, useFormState } from '#/components/form/useForm';
import { Card } from '#/components/layout/Card';
import type { FormValue } from '#/core/api/form/generalForm';
import { fontSize, space } from '#/core/constants/theme';
import { missingValueComplaint } from '#/core/forms/records';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { checkedValues } from './checkedValues';

interface OrderFormEditorProps {
  /** From `useOrderForm`. */
  form: Form;
  submitText: string;
  /** Gets one pair for each row. The button stays locked until its promise settles. */
  onSubmit(data: FormValue[], isStillThere: IsStillThere): unknown;
  /** Extra lines in the white box, above and below the rows. */
  above?: ReactNode;
  below?: ReactNode;
  /** Keeps the button in the box rather than under it. */
  isButtonInside?: boolean;
}

/** An order's form in a white box, with the button that sends it once every required row is filled. */
export function OrderFormEditor({
  form,
  submitText,
  onSubmit,
  above,
  below,
  isButtonInside,
}: OrderFormEditorProps) {
  const isFilledIn = useFormState(form.store, ({ records }) => !missingValueComplaint(records));
  const isCanClickCommit = form.status === 'ready' && isFilledIn;

  const commit = useSubmitLock((isStillThere) => {
    const data = checkedValues(form);
    return data && onSubmit(data, isStillThere);
  });

  const button = (
    <Button
      label={submitText}
      disabled={!isCanClickCommit}
      busy={commit.busy}
      onPress={commit}
      style={[styles.button, isButtonInside && styles.inside]}
      textStyle={styles.buttonText}
    />
  );

  return (
    <>
      <Card flush>
        {above}
        <FormRows form={form} />
        {below}
        {isButtonInside && button}
      </Card>
      {!isButtonInside && button}
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', width: 300, maxWidth: '90%', height: 48, marginVertical: space.xl },
  inside: { marginVertical: space.lg },
  buttonText: { fontSize: fontSize.label },
});
