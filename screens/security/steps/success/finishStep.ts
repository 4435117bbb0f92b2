import { closeScreen, pushScreen } from '#/core/navigation/navigate';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import { toastSoon } from '#/core/request/failures';
import { successTexts } from './successTexts';

/**
 * Closes the step `key`, whose proof is used up, and opens the success step. If the user has left, shows only a toast.
 */
export function finishStep(
  key: string,
  params: VerifyStepParams & { title?: string },
  opensLastStep: boolean,
) {
  if (opensLastStep) pushScreen('BindingSuccess', params);
  else toastSoon(successTexts(params).headline);
  closeScreen(key);
}
