import { useState } from 'react';
import { goToRuleDetail, type RulePage } from '#/core/agreements/goToRuleDetail';

/** A tab's tick, and the dialog that asks for it. `LoginAgreementRow` draws both. */
export function useAgreement(ruleSelect: (ticked: boolean) => void) {
  const [isTicked, setTicked] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const dismiss = () => setAsking(false);

  return {
    isTicked,
    isAsking,
    dismiss,

    tick(ticked: boolean) {
      setTicked(ticked);
      ruleSelect(ticked);
      dismiss();
    },

    /** Whether the user may go on. If not, the dialog asks; agreeing there does not resume the action. */
    pass() {
      setAsking(!isTicked);
      return isTicked;
    },

    openRule(page: RulePage) {
      dismiss();
      void goToRuleDetail(page);
    },
  };
}

export type Agreement = ReturnType<typeof useAgreement>;
