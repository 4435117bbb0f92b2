/** Shared by the screens between the card list and a new card. */
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { closeScreens, navigateTo } from '#/core/navigation/navigate';

const THROTTLE_MS = 1500;

export const ADD_CARD_TITLE = '添加银行卡';

/**
 * Opens the card list and closes the whole flow, so that going back from the list can't reopen the flow. A flow that
 * began at a publish form has no list below it.
 */
export function openCardList() {
  navigateTo('BankCardManage');
  closeScreens('BindCardChooseWay', 'BindCardIdentityVerify', 'AddBankCard');
}

/** The back arrow leaves the whole flow, not only this step. */
export function useAddCardHeader() {
  useHeaderMenu();
  useHeaderBack(openCardList);
}

/** Takes the next step once, however often the button is pressed while the service answers. */
export function useAddCardPress<Args extends unknown[]>(
  step: (isStillThere: IsStillThere, ...args: Args) => unknown,
) {
  return useThrottledPress<Args>(useSubmitLock(step), THROTTLE_MS);
}
