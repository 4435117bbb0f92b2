import { AgreementAlert } from '#/components/agreements/AgreementAlert';
import type { Agreement } from './useAgreement';

/** Asks for the tick that a tab lacks. Declining only closes it. */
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
