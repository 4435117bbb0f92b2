import type { ComponentProps, ReactNode } from 'react';
import { FormRows } from '#/components/form/FormRows';
import { Card } from '#/components/layout/Card';
import { answersItself } from '#/core/forms/records';

type ConfirmFormProps = ComponentProps<typeof FormRows> & {
  /** Further rows of the same card, below the form's. */
  children?: ReactNode;
};

/** A form as a card of `ConfirmPage`. */
export function ConfirmForm({ children, ...rows }: ConfirmFormProps) {
  const { fields, layout } = rows.form;
  if (!children && fields.every((field) => answersItself(field, layout))) return null;
  return (
    <Card flush>
      <FormRows {...rows} />
      {children}
    </Card>
  );
}
