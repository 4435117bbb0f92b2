import { SpecialAttribute } from '#/core/api/form/codes';
import { type FormRecord, roleRepeatComplaint } from '#/core/forms/records';

const { Password, PasswordRepeat } = SpecialAttribute;

/** Top-up and mall forms mark the role's repeat as a password's, unless they ask for a password too. */
export function borrowedRepeatComplaint(records: readonly FormRecord[]) {
  const asksPassword = records.some((record) => Number(record.SpecialAttribute) === Password);
  return asksPassword ? undefined : roleRepeatComplaint(records, PasswordRepeat);
}
