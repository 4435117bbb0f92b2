import type { Form } from '#/components/form/useForm';
import { accountTextComplaint, missingValueComplaint } from '#/core/forms/records';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { PICTURE_PROGRESS } from '#/core/uploads/uploadWatch';

/** The form's values, one pair for each row. If they can't be sent yet, toasts the reason and returns `undefined`. */
export function checkedValues({ store, isUploading }: Form) {
  const records = store.records();
  const complaint = isUploading()
    ? PICTURE_PROGRESS
    : (missingValueComplaint(records) ?? accountTextComplaint(records));
  if (!complaint) return store.values();
  ToastUtil.showText(complaint);
  return undefined;
}
