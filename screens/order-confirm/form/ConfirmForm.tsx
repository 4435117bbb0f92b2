import type { ComponentProps } from 'react';
import { FormRows } from '#/components/form/FormRows';
import { Card } from '#/components/layout/Card';
import { answersItself } from '#/core/forms/records';

/** A form as a card of `ConfirmPage`. */
export function ConfirmForm(rows: ComponentProps<typeof FormRows>) {
  const { fields, layout } = rows.form;
  if (fields.every((field) => answersItself(field, layout))) return null;
  return (
    <Card flush>
      <FormRows {...rows} />
    </Card>
  );
}
