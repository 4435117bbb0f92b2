import { useState } from 'react';
import { findMalformed, findMissing } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import type { ReceiveOrder } from '#/screens/order-confirm/ship/useReceiveOrder';

const SECTION = { trade: 1, receive: 2, contact: 3 };

/** Marks the sheet's faulty rows and scrolls to the first, instead of showing toasts. */
export function useFindings({ tradeForm, receiveForm, contact }: ReceiveOrder) {
  const [contactFinding, setContactFinding] = useState<FieldCheckResult>();

  function markMissing() {
    const trade = findMissing(tradeForm.store.records(), tradeForm.layout, SECTION.trade);
    const receive = findMissing(receiveForm.store.records(), receiveForm.layout, SECTION.receive);
    tradeForm.store.showFindings(trade);
    receiveForm.store.showFindings(receive);
    return trade.length + receive.length > 0;
  }

  function markMalformed() {
    const receive = findMalformed(receiveForm.store.records(), SECTION.receive);
    receiveForm.store.showFindings(receive);
    if (!contact.row || !contact.complaint()) return receive.length > 0;
    setContactFinding({ section: SECTION.contact, row: 0, error: '格式错误' });
    return true;
  }

  return {
    contactFinding,
    /** Replaces the marks of the last press. Returns whether any row is marked now. */
    markFaults() {
      setContactFinding(undefined);
      return markMissing() || markMalformed();
    },
  };
}
