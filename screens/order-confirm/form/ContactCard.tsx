import { FormPhoneNum } from '#/components/form/rows/FormPhoneNum';
import { Card } from '#/components/layout/Card';
import { Revealed } from '#/components/layout/RevealScroll';
import type { FieldCheckResult } from '#/core/forms/values';
import type { useOrderContact } from '#/screens/order-confirm/form/useOrderContact';

interface ContactCardProps extends Pick<ReturnType<typeof useOrderContact>, 'row'> {
  checkResult?: FieldCheckResult;
}

export function ContactCard({ row, checkResult }: ContactCardProps) {
  if (!row) return null;
  return (
    <Revealed by={checkResult}>
      <Card flush>
        <FormPhoneNum {...row} checkResult={checkResult} />
      </Card>
    </Revealed>
  );
}
