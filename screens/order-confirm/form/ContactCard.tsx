import { FormPhoneNum } from '#/components/form/rows/FormPhoneNum';
import { Card } from '#/components/layout/Card';
import type { useOrderContact } from '#/screens/order-confirm/form/useOrderContact';

export function ContactCard({ row }: Pick<ReturnType<typeof useOrderContact>, 'row'>) {
  if (!row) return null;
  return (
    <Card flush>
      <FormPhoneNum {...row} />
    </Card>
  );
}
