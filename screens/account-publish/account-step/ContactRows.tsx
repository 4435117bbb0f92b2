import { type Form, useFormState } from '#/components/form/useForm';
import { Revealed } from '#/components/layout/RevealScroll';
import { FormContact } from './FormContact';

/** Shows one row per field of the contact form, but every row edits the form's first field. */
export function ContactRows({ form, phone }: { form: Form; phone: string }) {
  const phoneNum = useFormState(form.store, ({ records }) => records[0]?.Value ?? '');
  const finding = useFormState(form.store, ({ findings }) => findings[0]);
  return form.fields.map((_field, index) => (
    <Revealed key={index} by={finding}>
      <FormContact phone={phone} phoneNum={phoneNum} onSaveText={(text) => form.store.setValue(0, text)} />
    </Revealed>
  ));
}
