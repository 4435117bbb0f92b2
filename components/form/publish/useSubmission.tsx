import { passwordRepeatComplaint } from '#/core/forms/records';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { offeredForSale } from '#/core/insurance/premium';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { settledQuantity } from '#/core/publish/amounts';
import { findFaulty, findIncomplete } from '#/core/publish/checks';
import type { PublishedKind } from '#/core/publish/draft';
import { settledPieces } from '#/core/publish/pieces';
import { toPublishRequest } from '#/core/publish/request';
import { ROW_OF } from '#/core/publish/rows';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { usePublishing } from './submit/usePublishing';
import type { usePresets } from './usePresets';
import type { PublishEntry } from './usePublishEntry';

type Filled = PublishEntry<PublishedKind> & { presets: ReturnType<typeof usePresets> };

/** What the press on the publish button checks and sends. */
export function useSubmission(form: Filled) {
  const { draft, account, contact, params } = form;

  const entered = () => ({ ...form, draft: draft.get(), account: account.store.records() });

  /**
   * Corrects the amounts. If one has changed, marks it and everything that is missing, and returns false: the seller
   * must see this first.
   */
  function settleAmounts() {
    const typed = draft.get();
    // Leaves an amount without a row as it is, since the seller could not see the correction.
    const settled = {
      ...(form.kind === 'coins' && { quantity: settledQuantity(typed.quantity) }),
      ...(!form.stored?.IsAutoSend && { count: settledPieces(typed.count) }),
    };
    draft.enter(settled);
    const corrected = (['quantity', 'count'] as const).filter(
      (name) => settled[name] !== undefined && Number(settled[name]) !== Number(typed[name]),
    );
    const toConfirm = corrected.map((name) => ({ ...ROW_OF[name], error: '请确认' }));
    return form.passes(toConfirm.length > 0 ? [...toConfirm, ...findIncomplete(entered())] : []);
  }

  function passesChecks() {
    const checked = entered();
    const isPhoneRight = !contact.row || !contact.complaint();
    if (!form.passes(findIncomplete(checked)) || !form.passes(findFaulty(checked, isPhoneRight)))
      return false;
    const complaint =
      passwordRepeatComplaint(checked.account) ??
      (checked.draft.agreed ? undefined : '请勾选同意用户服务协议');
    ToastUtil.showText(complaint);
    return !complaint;
  }

  const toCheckedRequest = useStableCallback(async (isStillThere: IsStillThere) => {
    // If a picture was lost, stop here. The seller has been told, and decides whether to publish without it.
    if (!(await form.haveArrived()) || !isStillThere() || form.status !== 'ready') return undefined;
    // Correct the amounts again: the seller can change them while the pictures upload.
    if (!settleAmounts() || !passesChecks()) return undefined;
    return toPublishRequest({
      ...form,
      draft: draft.get(),
      offersInsurance: offeredForSale(form.insurance, draft.get().price).length > 0,
      accountValues: account.store.values(),
      contactValues: contact.typedValues(),
      quickGuid: form.presets.quickGuid(),
    });
  });

  const { submit } = usePublishing({
    params,
    toCheckedRequest,
    isEdit: params.isEdit ?? false,
    isCoins: form.kind === 'coins',
  });

  return {
    submit() {
      // Correct the amounts before `submit`. It first ends the editing, which would correct them unseen.
      if (settleAmounts()) return submit();
      dismissKeyboard();
    },
    isBusy: submit.busy,
  };
}
