import { useState } from 'react';
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { useBilling } from '#/components/pay/useBilling';
import { ApplyRefusalCode, type CategoryChoice, certificateApi } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { isSameKind } from '#/screens/merchant/parts/merchantScreens';
import { useAuditEnd } from '#/screens/merchant/parts/useAuditEnd';
import { complaintAbout, type Draft, missingIn, type Subject, toApplication, valuesOf } from './draft';
import { mayApply, useApplicationState } from './useApplicationState';

const APPLICATION = { what: '商家申请' };

/** Applies for one kind of merchant: the form, its categories for a mall merchant, and the payment. */
export function useApplication(
  props: ScreenProps<'ApplyMechant'>,
  logo: ReturnType<typeof usePictureUploads>,
) {
  const { key, params } = props.route;
  const { merchantType, from } = params;
  const application = useApplicationState(props);
  const { known, findDeposit, state, reloadAll, leave } = application;
  const [draft, setDraft] = useState<Draft>({});
  const [isPastForm, setPastForm] = useState(false);
  useHoldsDraft(() => mayApply(state.data) && (Object.keys(draft).length > 0 || logo.pictures.length > 0));
  const submission = useLatest();
  const billing = useBilling({
    ...APPLICATION,
    buys: `商家 ${merchantType}`,
    reload: () => mayApply(state.data) && reloadAll(),
  });
  const endAudit = useAuditEnd(merchantType, state);
  const values = valuesOf(draft, known);
  const isMall = isSameKind(merchantType, MerchantType.Mall);
  const choosesCategories = isPastForm && mayApply(state.data);

  function returnToForm() {
    // Cancel a submission under way: the user has dropped its categories, so the cashier must not open for them.
    submission.cancel();
    setPastForm(false);
  }

  useHeaderBack(() => {
    if (choosesCategories) returnToForm();
    else if (from === 'PublishGameRoute') closeScreen(key);
    else leave();
  });
  useScreenBackKey(returnToForm, choosesCategories);

  function startOver() {
    setDraft({});
    setPastForm(false);
  }

  // Reads the form only when called. The user may have edited it while the logo or an answer was loading.
  const applicationWith = useStableCallback((subject: Pick<Subject, 'deposit' | 'logo' | 'ranges'>) => {
    const complaint = missingIn(values) ?? complaintAbout(values, known);
    if (!complaint) return toApplication(values, { merchantType, ...subject });
    ToastUtil.showText(complaint);
    return undefined;
  });

  const apply = useSubmitLock(async (isStillThere, ranges: CategoryChoice[]) => {
    const isWanted = submission.begin();
    const pictures = await logo.whenArrived();
    if (!pictures || !isWanted()) return;
    const found = await findDeposit();
    // If no answer came, stop: the user must know the deposit first. If the service refuses to name it, go on.
    if (hasNoAnswer(found)) return;
    const deposit = found.ok ? found.data : undefined;
    const read = () =>
      isWanted() ? applicationWith({ deposit, logo: pictures[0]?.url, ranges }) : undefined;
    await billing.submit(
      () => isStillThere() && isWanted(),
      read,
      async (request) => {
        const answer = await call(certificateApi.apply, request, {
          quiet: [ApplyRefusalCode.AlreadyApplied],
        });
        if (!answer.ok && answer.kind === 'refusal' && answer.code === ApplyRefusalCode.AlreadyApplied) {
          startOver();
          reloadAll();
        }
        return answer;
      },
    );
  });

  function next() {
    const complaint = complaintAbout(values, known);
    if (complaint) return ToastUtil.showText(complaint);
    if (!isMall) return apply([]);
    return setPastForm(true);
  }

  return {
    ...application,
    values,
    edit: (change: Draft) => setDraft((now) => ({ ...now, ...change })),
    isMall,
    choosesCategories,
    next,
    apply,
    isEndingAudit: endAudit.busy,
    cancelApply: () => endAudit(certificateApi.cancelApply, leave),
    applyFailKnow: () => endAudit(certificateApi.acknowledge, leave),
    applyAgain: () =>
      endAudit(certificateApi.acknowledge, () => {
        startOver();
        return state.refresh();
      }),
  };
}

export type Application = ReturnType<typeof useApplication>;
