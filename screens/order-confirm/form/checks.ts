import type { Form } from '#/components/form/useForm';
import {
  accountTextComplaint,
  type FormRecord,
  findMissing,
  missingValueComplaint,
  roleSpaceComplaint,
} from '#/core/forms/records';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { PICTURE_PROGRESS } from '#/core/uploads/uploadWatch';

/** The text to toast, or `undefined` if all is well. */
export type Complaint = string | undefined;

/** Runs the checks in their order, and toasts the first that fails. */
export function passesInOrder(checks: (() => Complaint)[]) {
  for (const check of checks) {
    const complaint = check();
    if (complaint) {
      ToastUtil.showText(complaint);
      return false;
    }
  }
  return true;
}

/** Toasts every complaint, each text once. */
export function passesAll(complaints: Complaint[]) {
  const texts = new Set(complaints.filter((each) => each !== undefined));
  for (const text of texts) ToastUtil.showText(text);
  return texts.size === 0;
}

/** Marks the form's empty required rows, and returns a complaint about the first. Removes the marks in the `others`. */
export function checkFilled({ store, layout }: Form, others: Form[] = []): Complaint {
  for (const other of others) if (other.store !== store) other.store.showFindings([]);
  store.showFindings(findMissing(store.records(), layout));
  return missingValueComplaint(store.records());
}

/** Checks the values in an order's form, once no required one is missing. */
export const valueComplaints = (records: readonly FormRecord[]): Complaint[] => [
  accountTextComplaint(records),
  roleSpaceComplaint(records),
];

/** Something that must have loaded before an order is sent. */
export type Load = Pick<Form, 'status' | 'isEnabled'> &
  Partial<Pick<Form, 'isUploading'>> & { reload(): unknown };

/** Blocks the order until everything has loaded and every picture is uploaded. */
export function loadComplaint(loads: readonly Load[]): Complaint {
  if (loads.some(({ isUploading }) => isUploading?.())) return PICTURE_PROGRESS;
  return loads.every(({ status }) => status === 'ready') ? undefined : '页面信息尚未加载完成，请稍后再试';
}
