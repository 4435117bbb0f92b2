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

/** What to toast, or nothing when all is well. */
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

/** Marks the required rows that are empty, and names the first. The screen's `others` lose their marks. */
export function checkFilled({ store, layout }: Form, others: Form[] = []): Complaint {
  for (const other of others) if (other.store !== store) other.store.showFindings([]);
  store.showFindings(findMissing(store.records(), layout));
  return missingValueComplaint(store.records());
}

/** What is tested of an order's form while the request is built. */
export const valueComplaints = (records: readonly FormRecord[]): Complaint[] => [
  accountTextComplaint(records),
  roleSpaceComplaint(records),
];

/** Something that an order depends on. */
export type Load = Pick<Form, 'status' | 'isEnabled'> &
  Partial<Pick<Form, 'isUploading'>> & { reload(): unknown };

/** Nothing is ordered before all have answered and every picture has arrived. */
export function loadComplaint(loads: readonly Load[]): Complaint {
  if (loads.some(({ isUploading }) => isUploading?.())) return PICTURE_PROGRESS;
  return loads.every(({ status }) => status === 'ready') ? undefined : '页面信息尚未加载完成，请稍后再试';
}
