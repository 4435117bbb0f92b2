import type { Form } from '#/components/form/useForm';
import { type FormRecord, findMalformed, findMissing } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isTelNumber } from '#/core/validation/contact';
import { type FormsInUse, listed } from './useAccountForms';

/**
 * Shows each error in its row, and the first as a toast, since some rows can't show errors. Returns true if there are
 * none.
 */
function passes(forms: readonly Form[], find: (records: readonly FormRecord[]) => FieldCheckResult[]) {
  const complaints = forms.flatMap(({ store }) => {
    const records = store.records();
    const findings = find(records);
    store.showFindings(findings);
    return findings.map(({ row, error }) => `${records[row]?.FldName}：${error}`);
  });
  ToastUtil.showText(complaints[0]);
  return complaints.length === 0;
}

/** Whether all forms are complete and well formed. If not, shows the seller what is wrong. */
export function passesChecks(inUse: FormsInUse, { phone, editShop }: WizardInfo) {
  const forms = listed(inUse);
  if (!passes(forms, (records) => findMissing(records, 'wizard'))) return false;
  // Skips the last form, the contact, whose phone has a rule of its own.
  if (!passes(forms.slice(0, -1), findMalformed)) return false;

  const [contact] = inUse.contact.store.records();
  const number = contact?.Value ?? '';
  const isKnown = number === phone || number === editShop?.ContectFormValue?.[0]?.Value;
  if (!contact || isKnown || isTelNumber(number)) return true;
  const error = '手机号码格式错误';
  inUse.contact.store.showFindings([{ section: 0, row: 0, error }]);
  ToastUtil.showText(error);
  return false;
}
