import { useState } from 'react';
import { goToRuleDetail, type RulePage } from '#/core/agreements/goToRuleDetail';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';

/** A tab's agreement box, and the dialog that asks to tick it. For `LoginAgreementRow` and `LoginAgreementAlert`. */
export function useAgreement(ruleSelect: (ticked: boolean) => void) {
  const [isTicked, setTicked] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const dismiss = () => setAsking(false);

  const openRule = useSubmitLock((_, page: RulePage) => {
    dismiss();
    return goToRuleDetail(page);
  });

  return {
    isTicked,
    isAsking,
    dismiss,
    openRule,

    tick(ticked: boolean) {
      setTicked(ticked);
      ruleSelect(ticked);
      dismiss();
    },

    /** Whether the user has agreed. If not, opens the dialog. Agreeing there does not resume the action. */
    pass() {
      setAsking(!isTicked);
      return isTicked;
    },
  };
}

export type Agreement = ReturnType<typeof useAgreement>;
