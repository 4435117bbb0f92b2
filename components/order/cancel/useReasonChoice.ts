import { useState } from 'react';
import type { CancelReason, CancelReasonGroup } from '#/core/api/order/cancellation';

const FIRST = { group: 0, reason: 0 };

const asksForText = (reason: CancelReason | undefined) => reason?.SelectedName?.includes('其他') ?? false;

/** The chosen party and reason. Both stay when the sheet closes, and are reset if they don't fit a new list. */
export function useReasonChoice(reasonList: CancelReasonGroup[], reasonDetails: CancelReason[]) {
  const [remembered, setChoice] = useState(FIRST);
  const [text, setText] = useState('');

  const reasonsOf = (group: number) =>
    reasonList.length > 0 ? (reasonList[group]?.Items ?? []) : reasonDetails;
  const fits = remembered.group < Math.max(reasonList.length, 1);
  const group = fits ? remembered.group : 0;
  const reasons = reasonsOf(group);
  const index = fits && remembered.reason < reasons.length ? remembered.reason : 0;
  const reason = reasons[index];
  const hasTextBox = asksForText(reason);
  if (!hasTextBox && text !== '') setText('');

  return {
    group,
    reasons,
    index,
    reason,
    hasTextBox,
    text,
    setText,
    chooseGroup: (chosen: number) => setChoice({ group: chosen, reason: 0 }),
    chooseReason: (chosen: number) => setChoice({ group, reason: chosen }),
  };
}
