import { useState } from 'react';
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { ApplyRefusalCode, type CategoryChoice, certificateApi } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isSameKind } from '#/screens/merchant/parts/merchantScreens';
import { complaintAbout, type Draft, toApplication, valuesOf } from './draft';
import { mayApply, useApplicationState } from './useApplicationState';
import type { useLogo } from './useLogo';

/** Applies for one kind of merchant: the form, its categories for a mall merchant, and the payment. */
export function useApplication(props: ScreenProps<'ApplyMechant'>, logo: ReturnType<typeof useLogo>) {
  const { key, params } = props.route;
  const { merchantType, from } = params;
  const ofType = { MerchantType: merchantType };
  const application = useApplicationState(props);
  const { known, deposit, state, openedGames, reloadAll, leave } = application;
  const [draft, setDraft] = useState<Draft>({});
  const [isPastForm, setPastForm] = useState(false);
  const isMounted = useIsMounted();
  const values = valuesOf(draft, known);
  const isMall = isSameKind(merchantType, MerchantType.Mall);
  const choosesCategories = isPastForm && mayApply(state.data);

  useHeaderBack(() => {
    if (choosesCategories) setPastForm(false);
    else if (from === 'PublishGameRoute') closeScreen(key);
    else leave();
  });

  function startOver() {
    setDraft({});
    setPastForm(false);
  }

  const apply = useFrontLock(async (ranges: CategoryChoice[]) => {
    if (!(await logo.hasArrived())) return;
    const request = toApplication(values, { merchantType, deposit, logo: logo.address(), ranges });
    const answer = await call(certificateApi.apply, request, { quiet: [ApplyRefusalCode.AlreadyApplied] });
    if (answer.ok) {
      await createPayOrder(answer.data?.PayParaInfo, { isMounted });
    } else if (answer.kind === 'refusal' && answer.code === ApplyRefusalCode.AlreadyApplied) {
      startOver();
      reloadAll();
    }
  });

  function next() {
    const complaint = complaintAbout(values, known);
    if (complaint) return ToastUtil.showText(complaint);
    if (!isMall) return apply([]);
    if (openedGames.failure) void openedGames.reload();
    return setPastForm(true);
  }

  const cancelApply = useSubmitLock(async () => {
    const answer = await call(certificateApi.cancelApply, ofType);
    if (answer.ok) leave();
    else if (isUnheard(answer)) await state.reload();
  });

  const acknowledge = useSubmitLock(async (andThen: () => unknown) => {
    const answer = await call(certificateApi.acknowledge, ofType);
    if (answer.ok) await andThen();
  });

  return {
    ...application,
    values,
    edit: (change: Draft) => setDraft((now) => ({ ...now, ...change })),
    isMall,
    choosesCategories,
    next,
    apply,
    cancelApply,
    isAcknowledging: acknowledge.busy,
    applyFailKnow: () => acknowledge(leave),
    applyAgain: () =>
      acknowledge(() => {
        startOver();
        return state.reload();
      }),
  };
}

export type Application = ReturnType<typeof useApplication>;
