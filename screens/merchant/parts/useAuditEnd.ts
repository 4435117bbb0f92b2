import { type ApplyState, certificateApi, type OfMerchantType } from '#/core/api/merchant/certificate';
import type { Endpoint } from '#/core/api/service';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

interface ShownState {
  data: ApplyState | undefined;
  reload(): Promise<unknown>;
}

/**
 * Ends an audit, by withdrawing the application or by noting how it went, and goes on from there. The buttons for it
 * exclude each other. When the answer is lost, a status that has changed tells that the service has heard. What is
 * refused has often been done or decided before, so then the screen shows how things stand.
 */
export function useAuditEnd(MerchantType: string | number, state: ShownState) {
  async function hasMovedOn() {
    const now = await call(certificateApi.state, { MerchantType }, { quiet: true });
    return now.ok && now.data?.Status !== state.data?.Status;
  }

  return useSubmitLock(async (_, deed: Endpoint<OfMerchantType>, goOn: () => unknown) => {
    const answer = await call(deed, { MerchantType });
    if (answer.ok || (isUnheard(answer) && (await hasMovedOn()))) await goOn();
    else if (!isUnheard(answer)) await state.reload();
  });
}
