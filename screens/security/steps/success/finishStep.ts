import { closeScreen, pushScreen } from '#/core/navigation/navigate';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import { toastSoon } from '#/core/request/failures';
import { successTexts } from './successTexts';

/**
 * Puts the last step in the place of the one that has made the change, `key`, whose proof is spent. Whoever has gone on
 * only reads that it is made.
 */
export function finishStep(key: string, params: VerifyStepParams & { title?: string }, leadsOn: boolean) {
  if (leadsOn) pushScreen('BindingSuccess', params);
  else toastSoon(successTexts(params).headline);
  closeScreen(key);
}
