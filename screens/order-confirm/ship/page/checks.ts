import { SpecialAttribute } from '#/core/api/form/codes';
import {
  accountTextComplaint,
  missingValueComplaint,
  roleRepeatComplaint,
  roleSpaceComplaint,
} from '#/core/forms/records';
import { type Complaint, passesAll, passesInOrder } from '#/screens/order-confirm/form/checks';
import type { ReceiveOrder } from '#/screens/order-confirm/ship/useReceiveOrder';

/** On this page, a field that is marked as a repeated password repeats the role. */
const { Role, PasswordRepeat: RoleRepeat } = SpecialAttribute;

/** Toasts what is wrong, and marks no row. */
export function isCanClickCommit(
  { tradeForm, receiveForm, contact }: ReceiveOrder,
  consent: () => Complaint,
) {
  const records = receiveForm.store.records();
  return (
    passesInOrder([
      () => missingValueComplaint(tradeForm.store.records()),
      () => missingValueComplaint(records),
      () => contact.row && contact.complaint(),
      consent,
    ]) &&
    passesAll([
      accountTextComplaint(records),
      roleSpaceComplaint(records, [Role, RoleRepeat]),
      roleRepeatComplaint(records, RoleRepeat),
    ])
  );
}
