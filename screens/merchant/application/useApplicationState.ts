import { useEffect } from 'react';
import {
  type ApplyState,
  certificateApi,
  MerchantCertStatus as Status,
} from '#/core/api/merchant/certificate';
import { UserInfoChanged } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { closeScreen, returnTo } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { openCentre } from '#/screens/merchant/parts/merchantScreens';
import { useOpenedGames } from '#/screens/merchant/parts/useOpenedGames';
import { useApplicant } from './useApplicant';

const IN_REVIEW = [Status.Waiting, Status.Approved, Status.Refused];

/** Users with these statuses are merchants of this kind, even if they are leaving, suspended or resting. */
const WITH_CENTRE = [
  Status.DepositPaid,
  Status.ExitApplied,
  Status.ExitRefused,
  Status.Open,
  Status.Suspended,
  Status.Resting,
];

const isAmong = (statuses: Status[], { Status: status }: ApplyState) =>
  status !== undefined && statuses.includes(status);

/** Whether there is a merchant centre in place of the form. */
export const hasCentre = (state: ApplyState) => isAmong(WITH_CENTRE, state);

/** Whether the form is open to the user. A kind that was left can be applied for again. */
export const mayApply = (state: ApplyState | undefined) =>
  state !== undefined && !isAmong(IN_REVIEW, state) && !hasCentre(state);

/**
 * The application's state. Also opens the screen that fits this state, unless another screen covers this one, such as
 * the merchant centre.
 */
export function useApplicationState({ route, navigation }: ScreenProps<'ApplyMechant'>) {
  const { merchantType } = route.params;
  const applicant = useApplicant(merchantType);
  const isInFront = () => navigation.isFocused();

  function leave() {
    if (!isInFront()) return;
    appEvents.emit('MerchantApplication');
    if (!returnTo('MerchantApplication')) closeScreen(route.key);
  }

  const state = useLoad(async (options, isCurrent) => {
    const answer = await call(certificateApi.state, { MerchantType: merchantType }, options);
    if (!answer.ok) return answer;
    const data = answer.data ?? {};
    if (isCurrent() && isInFront()) {
      if (hasCentre(data)) openCentre(merchantType);
      else if (mayApply(data)) void applicant.getCertificateInfo(isInFront).then((asked) => asked || leave());
    }
    return { ...answer, data };
  });

  const openedGames = useOpenedGames(merchantType);

  function reloadAll() {
    void state.reload();
    void openedGames.reload();
  }
  // The user returns here after proving their name.
  useAppEvent(UserInfoChanged, () => mayApply(state.data) && applicant.getCertificateInfo(isInFront));
  useEffect(() => () => appEvents.emit('MerchantApplication'), []);

  return { ...applicant, state, openedGames, reloadAll, leave };
}
