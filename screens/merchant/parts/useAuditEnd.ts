import { type ApplyState, certificateApi, type OfMerchantType } from '#/core/api/merchant/certificate';
import type { Endpoint } from '#/core/api/service';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';

interface ShownState {
  data: ApplyState | undefined;
  reload(): Promise<unknown>;
}

/**
 * Withdraws an application or acknowledges its result, then runs `goOn`. All buttons for this share one lock. If no
 * answer came, a changed status proves that the request arrived. After a refusal, the state is reloaded: often, the
 * audit has already ended.
 */
export function useAuditEnd(MerchantType: string | number, state: ShownState) {
  async function hasMovedOn() {
    const now = await call(certificateApi.state, { MerchantType }, { quiet: true });
    return now.ok && now.data?.Status !== state.data?.Status;
  }

  return useSubmitLock(async (_, endpoint: Endpoint<OfMerchantType>, goOn: () => unknown) => {
    const answer = await call(endpoint, { MerchantType });
    if (answer.ok || (hasNoAnswer(answer) && (await hasMovedOn()))) await goOn();
    else if (!hasNoAnswer(answer)) await state.reload();
  });
}
