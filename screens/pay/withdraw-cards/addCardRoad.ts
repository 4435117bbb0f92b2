/** What the screens between the card list and a new card have in common. */
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { closeScreens, navigateTo } from '#/core/navigation/navigate';

const THROTTLE_MS = 1500;

export const ADD_CARD_TITLE = '添加银行卡';

/** Leaves the whole road, which may have begun at a form: going back from the list must not lead into it again. */
export function openCardList() {
  navigateTo('BankCardManage');
  closeScreens('BindCardChooseWay', 'BindCardIdentityVerify', 'AddBankCard');
}

/** The arrow leaves the whole road, and not just this step of it. */
export function useRoadHeader() {
  useHeaderMenu();
  useHeaderBack(openCardList);
}

/** A press that takes the next step once, however slow the service is. */
export function useRoadPress<Args extends unknown[]>(
  step: (isStillThere: IsStillThere, ...args: Args) => unknown,
) {
  return useThrottledPress<Args>(useSubmitLock(step), THROTTLE_MS);
}
