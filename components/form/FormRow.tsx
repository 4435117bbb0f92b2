import { memo } from 'react';
import { Revealed } from '#/components/layout/RevealScroll';
import type { FormLayout, FormRecord } from '#/core/forms/records';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { FormStore } from './formStore';
import { CompactRow, ConfirmRow, PublishRow, WizardRow } from './layouts';
import type { Opening, RowVariants } from './rowTypes';
import { useFormState } from './useForm';

const ROWS = { publish: PublishRow, wizard: WizardRow, confirm: ConfirmRow, compact: CompactRow };

interface FormRowProps extends RowVariants {
  layout: FormLayout;
  store: FormStore;
  fields: readonly FormRecord[];
  row: number;
  disableInteraction?: boolean;
  onOpen: (opening: Opening) => void;
}

/** One field. It redraws only when its own record or a check's finding in it changes. */
export const FormRow = memo(function FormRow({
  layout,
  store,
  fields,
  row,
  onOpen,
  ...variants
}: FormRowProps) {
  // New fields are drawn once before the store holds them, so read them from `fields`.
  const record = useFormState(store, (state) => (state.fields === fields ? state.records : fields)[row]);
  const finding = useFormState(store, ({ findings }) => findings.find((each) => each.row === row));
  if (!record) return null;

  const Row = ROWS[layout];
  return (
    <Revealed by={finding}>
      <Row
        {...variants}
        record={record}
        finding={finding}
        setValue={(value, selectIndex) => {
          // An upload may end after the form has been replaced.
          if (store.state().fields !== fields) return;
          if (selectIndex !== undefined) dismissKeyboard();
          store.setValue(row, value, selectIndex);
        }}
        open={(kind) => {
          dismissKeyboard();
          onOpen({ kind, row, record });
        }}
      />
    </Revealed>
  );
});
