import { AgreementAlert } from '#/components/agreements/AgreementAlert';
import type { Agreement } from './useAgreement';

/** Asks the user to agree if the box is not ticked. Declining only closes the dialog. */
export function LoginAgreementAlert({ agreement }: { agreement: Agreement }) {
  const { isAsking, tick, dismiss, openRule } = agreement;

  return (
    <AgreementAlert
      visible={isAsking}
      onAgree={() => tick(true)}
      onDecline={dismiss}
      onBack={dismiss}
      onOpenRule={openRule}
    />
  );
}
