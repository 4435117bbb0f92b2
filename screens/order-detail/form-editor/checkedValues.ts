import type { Form } from '#/components/form/useForm';
import { accountTextComplaint, missingValueComplaint } from '#/core/forms/records';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { PICTURE_PROGRESS } from '#/core/uploads/uploadWatch';

/** What the form holds, one pair for each row. Nothing when it cannot go out, as the user has been told. */
export function checkedValues({ store, isUploading }: Form) {
  const records = store.records();
  const complaint = isUploading()
    ? PICTURE_PROGRESS
    : (missingValueComplaint(records) ?? accountTextComplaint(records));
  if (!complaint) return store.values();
  ToastUtil.showText(complaint);
  return undefined;
}
