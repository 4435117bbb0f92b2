import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import {
  ACTIVITY_REQUIRED,
  type GoodsPublishRequest,
  PUBLISHING_FROZEN,
  type PublishResult,
  publishingApi,
} from '#/core/api/goods/publishing';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';
import { activityPageUrl } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { passwordRepeatComplaint } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront, navigateTo } from '#/core/navigation/navigate';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { settledQuantity } from '#/core/publish/amounts';
import { findFaulty, findIncomplete } from '#/core/publish/checks';
import { settledPieces } from '#/core/publish/pieces';
import { toPublishRequest } from '#/core/publish/request';
import { Section } from '#/core/publish/rows';
import { call } from '#/core/request/call';
import { isUnheard, type Outcome, type Refusal } from '#/core/request/outcome';
import { readRecord } from '#/core/text/json';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import type { DraftStore } from './draftStore';
import { useAfterPublish } from './useAfterPublish';
import type { usePresets } from './usePresets';
import { usePreventionQuestion } from './usePreventionQuestion';
import type { PublishLoads, PublishSetup } from './usePublishLoads';

type Filled = PublishSetup & PublishLoads & { draft: DraftStore; presets: ReturnType<typeof usePresets> };

const REPEATED = {
  title: '商品可能已经发布',
  message: '上次发布没有收到结果，重新发布可能会产生重复的商品。请先在已发布的商品中确认。',
  sure: '重新发布',
};

/** Everything from the press on the publish button to the next screen. */
export function useSubmission(form: Filled) {
  const { draft, account, contact, params } = form;
  const isEdit = params.isEdit ?? false;
  const isMounted = useIsMounted();
  const { showFreeze, frozenModal } = usePublishGate();
  const question = usePreventionQuestion();
  const warning = useRepeatWarning(REPEATED, () => navigateTo('GoodsPublishListController', {}));
  const after = useAfterPublish(form.kind, isEdit);
  const { watchUpload, haveArrived } = useUploadWatch();
  const { notePayOrder, isKnownUnpaid } = useLeaveOncePaid('押金已支付，请在已发布的商品中查看');
  // A deposit that was paid outside, after the seller had left the cashier, leads back to a list that lacks the goods.
  useAppEvent('PayOrderCharged', () => appEvents.emit('NeedRefreshPublishList'));

  /** Marks the rows, and tells whether there was nothing to mark. */
  function passes(findings: FieldCheckResult[]) {
    draft.showFindings(findings);
    account.store.showFindings(findings.filter(({ section }) => section === Section.Account));
    return findings.length === 0;
  }

  function passesChecks() {
    // In a browser a press can come before the end of the editing that it causes.
    const { quantity, count } = draft.get();
    draft.enter({ quantity: settledQuantity(quantity), count: settledPieces(count) });

    const entered = { ...form, draft: draft.get(), account: account.store.records() };
    const isPhoneRight = !contact.row || !contact.complaint();
    if (!passes(findIncomplete(entered)) || !passes(findFaulty(entered, isPhoneRight))) return false;
    const complaint =
      passwordRepeatComplaint(entered.account) ??
      (entered.draft.agreed ? undefined : '请勾选同意用户服务协议');
    ToastUtil.showText(complaint);
    return !complaint;
  }

  /** What the form holds now, once its pictures are there; nothing when it cannot go out like that. */
  const toCheckedRequest = useStableCallback(async () => {
    // The seller has read of a picture that was lost, and decides whether to publish without it.
    if (!(await haveArrived()) || !isMounted() || form.status !== 'ready' || !passesChecks())
      return undefined;
    return toPublishRequest({
      ...form,
      draft: draft.get(),
      offersInsurance: form.insurance.length > 0,
      accountValues: account.store.values(),
      contactValues: contact.typedValues(),
      quickGuid: form.presets.quickGuid(),
    });
  });

  async function submitData(request: GoodsPublishRequest): Promise<Outcome<PublishResult | null>> {
    const hideLoading = ToastUtil.showLoadingWithText('');
    const answer = await call(isEdit ? publishingApi.edit : publishingApi.add, request, {
      quiet: [PUBLISHING_FROZEN, ACTIVITY_REQUIRED],
    });
    hideLoading();
    return answer;
  }

  function showRefusal({ code, message }: Refusal, isStillThere: boolean) {
    if (code === PUBLISHING_FROZEN) {
      const freeze = readRecord<TradeFreezeInfo>(message);
      if (freeze) showFreeze(freeze);
    } else if (code === ACTIVITY_REQUIRED) {
      ToastUtil.showText(message);
      if (isStillThere) NavigationHelper.pushToWebView('', activityPageUrl);
    }
  }

  /** The service refuses a second edit from the same state, but not a second goods item. */
  function noteLostAnswer() {
    if (isEdit) appEvents.emit('NeedRefreshPublishList');
    else warning.noteLostAnswer();
  }

  // One publish adds one goods item, so the lock holds until the next screen has opened.
  const submit = useFrontLock(async () => {
    dismissKeyboard();
    if (after.isPublished()) return after.goOn();
    if (!(await toCheckedRequest()) || !(await question.passQuestion())) return;
    if (!(await warning.mayAdd()) || !(await isKnownUnpaid())) return;
    // The form stays in use while the services answer, and what it shows by then is what goes out.
    const request = await toCheckedRequest();
    if (!request) return;

    const isStillThere = markFront();
    const answer = await submitData(request);
    if (isUnheard(answer)) return noteLostAnswer();
    if (!answer.ok) return showRefusal(answer, isStillThere());
    const { IsPayCash, PayData, GoodsNo } = answer.data ?? {};
    if (IsPayCash) await createPayOrder(PayData, { beforeOpen: notePayOrder, isMounted });
    else await after.finish(GoodsNo?.[0]);
  });

  return {
    submit,
    isBusy: submit.busy,
    watchUpload,
    /** What the road may ask and tell. Draw it once. */
    dialogs: (
      <>
        {question.dialog}
        {warning.dialog}
        {frozenModal}
        {form.presets.dialog}
      </>
    ),
  };
}
