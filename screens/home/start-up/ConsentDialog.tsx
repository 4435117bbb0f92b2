import { AgreementAlert } from '#/components/agreements/AgreementAlert';
import { goToRuleDetail, type RulePage } from '#/core/agreements/goToRuleDetail';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { exitApp } from '#/core/platform/exitApp';

/** Hidden only while a document's page covers Home, so the app is never usable without consent. */
export function ConsentDialog({ visible, onAgree }: { visible: boolean; onAgree(): void }) {
  const read = useSubmitLock((_, page: RulePage) => goToRuleDetail(page));
  return <AgreementAlert visible={visible} onAgree={onAgree} onDecline={exitApp} onOpenRule={read} />;
}
