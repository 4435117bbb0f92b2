import { useRef } from 'react';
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
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { useLeaveOncePaid } from '#/core/pay/useLeaveOncePaid';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { isUnheard, type Outcome, type Refusal } from '#/core/request/outcome';
import { readRecord } from '#/core/text/json';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type PublishEnding, useAfterPublish } from './useAfterPublish';
import { usePreventionQuestion } from './usePreventionQuestion';

const REPEATED = {
  title: '商品可能已经发布',
  message: '上次发布没有收到结果，重新发布可能会产生重复的商品。请先在已发布的商品中确认。',
  again: '重新发布',
};

interface PublishingSetup extends PublishEnding {
  /**
   * What the form holds, when that passes its checks. Otherwise the seller has been told why it cannot go out, or has
   * gone on.
   */
  toCheckedRequest(isStillThere: IsStillThere): Promise<GoodsPublishRequest | undefined>;
  /** Toasts why publishing is frozen when that comes as a plain text. */
  toastsPlainFreeze?: boolean;
}

/** The road of every publish form, from the press on its last button to the next screen. */
export function usePublishing({ toCheckedRequest, toastsPlainFreeze, ...ending }: PublishingSetup) {
  const { isEdit } = ending;
  const { showFreeze, frozenModal } = usePublishGate();
  const question = usePreventionQuestion();
  const warning = useRepeatWarning(REPEATED, () => navigateTo('GoodsPublishListController', {}));
  const after = useAfterPublish(ending);
  const { notePayOrder, isKnownUnpaid } = useLeaveOncePaid({
    notice: '押金已支付，请在已发布的商品中查看',
    onLeave: ending.closeEarlierSteps,
  });
  /** The goods that were taken last and wait for their deposit. */
  const waiting = useRef<{ request: string; PayData: PublishResult['PayData'] }>(undefined);
  // A deposit that was paid outside, after the seller had left the cashier, leads back to a list that lacks the goods.
  useAppEvent('PayOrderCharged', () => appEvents.emit('NeedRefreshPublishList'));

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
      else if (toastsPlainFreeze) ToastUtil.showText(message);
    } else if (code === ACTIVITY_REQUIRED) {
      ToastUtil.showText(message);
      if (isStillThere) NavigationHelper.pushToWebView('', activityPageUrl);
    }
  }

  const payDeposit = (PayData: PublishResult['PayData'], isStillThere: IsStillThere) =>
    createPayOrder(PayData, { beforeOpen: notePayOrder, isStillThere });

  // One publish adds one goods item, so the lock holds until the next screen has opened.
  const submit = useSubmitLock(async (isStillThere) => {
    dismissKeyboard();
    if (after.isPublished()) return after.goOn();
    if (!(await toCheckedRequest(isStillThere)) || !(await question.passQuestion())) return;
    if (!(await warning.mayAdd()) || !(await isKnownUnpaid())) return;
    // The form stays in use while the services answer, and what it shows by then is what goes out.
    const request = await toCheckedRequest(isStillThere);
    if (!request) return;
    const asText = JSON.stringify(request);
    if (waiting.current?.request === asText) return payDeposit(waiting.current.PayData, isStillThere);

    const answer = await submitData(request);
    // The goods have been edited all the same, or have changed elsewhere: the seller begins again from the list.
    if (isEdit && !answer.ok) appEvents.emit('NeedRefreshPublishList');
    if (isUnheard(answer)) {
      // The service refuses a second edit from the same state, but not a second goods item.
      if (!isEdit) warning.noteLostAnswer();
      return;
    }
    if (!answer.ok) return showRefusal(answer, isStillThere());
    const { IsPayCash, PayData, GoodsNo } = answer.data ?? {};
    if (!IsPayCash) return after.finish(GoodsNo?.[0]);
    waiting.current = { request: asText, PayData };
    await payDeposit(PayData, isStillThere);
  });

  return {
    submit,
    isPublished: after.isPublished,
    /** What the road may ask and tell. Draw it once. */
    dialogs: (
      <>
        {question.dialog}
        {warning.dialog}
        {frozenModal}
      </>
    ),
  };
}
