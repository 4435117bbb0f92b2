import type { SaveErrors } from '#/core/api/goods/merchantOffers';
import { toastFailure } from '#/core/request/failures';
import type { Failure } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Shows why a quiet save has failed, and returns the reason if the service lists one. */
export function showRefusedSave(failure: Failure) {
  const data = failure.kind === 'refusal' ? failure.envelope.StatusData?.ResultData : undefined;
  const reason = ((data ?? {}) as SaveErrors).ErrorMsges?.[0]?.MsgInfo;
  if (reason) ToastUtil.showText(reason);
  else toastFailure(failure);
  return reason;
}
