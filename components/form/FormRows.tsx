import { use, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { answersItself, type FormRecord } from '#/core/forms/records';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { FormPickers } from './FormPickers';
import { FormRow } from './FormRow';
import type { Opening, OptionsTip, RowVariants } from './rowTypes';
import type { Form } from './useForm';

interface FormRowsProps extends RowVariants {
  form: Form;
  /** Leaves rows out. They keep their values, and are submitted. */
  hides?: (field: FormRecord) => boolean;
  /** Locks rows: they are greyed out, and take no touch. Choices are locked only in the wizard layout. */
  locks?: (field: FormRecord) => boolean;
  /** Titles the route picker with the field's name instead of "区服选择". */
  routeTitle?: 'fieldName';
  optionsTip?: OptionsTip;
  /** Publish: a tap outside the sheet of a field's options clears the choice. */
  leavingClears?: boolean;
  /** A hairline between the rows. */
  separated?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A form's rows in its layout, with the sheets that they open. */
export function FormRows({
  form,
  hides,
  locks,
  routeTitle,
  optionsTip,
  leavingClears,
  separated,
  style,
  ...variants
}: FormRowsProps) {
  const [opening, setOpening] = useState<Opening>();
  // After a fresh load all rows are mounted anew, since some read their text only once.
  const [shown, setShown] = useState({ fields: form.fields, load: 0 });
  if (shown.fields !== form.fields) {
    setShown({ fields: form.fields, load: shown.load + 1 });
    setOpening(undefined);
  }

  const watchOutside = use(UploadWatch);
  function watchUpload(upload: Promise<boolean>) {
    form.watchUpload(upload);
    watchOutside(upload);
  }

  const isDrawn = (field: FormRecord) => !answersItself(field, form.layout) && !hides?.(field);
  const firstRow = form.fields.findIndex(isDrawn);

  return (
    <View style={style}>
      <UploadWatch value={watchUpload}>
        {form.fields.map(
          (field, row) =>
            isDrawn(field) && (
              <View key={`${shown.load}-${row}`}>
                {separated && row > firstRow && <CommonSeparator />}
                <FormRow
                  {...variants}
                  layout={form.layout}
                  store={form.store}
                  fields={form.fields}
                  row={row}
                  disableInteraction={locks?.(field)}
                  onOpen={setOpening}
                />
              </View>
            ),
        )}
      </UploadWatch>
      <FormPickers
        form={form}
        opening={opening}
        titlesRouteByField={routeTitle === 'fieldName'}
        optionsTip={optionsTip}
        leavingClears={leavingClears}
        receivingOffer={variants.receivingOffer}
        onClose={() => setOpening(undefined)}
      />
    </View>
  );
}
