import { useRef } from 'react';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { useBilling } from '#/components/pay/useBilling';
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
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { isPreset } from '#/core/publish/presets';
import { call } from '#/core/request/call';
import { hasNoAnswer, mayBeDone, type Outcome, type Refusal } from '#/core/request/outcome';
import { readRecord } from '#/core/text/json';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type PublishEnding, useAfterPublish } from './useAfterPublish';
import { usePreventionQuestion } from './usePreventionQuestion';

const PUBLICATION = { what: '商品', verb: '发布' };

const PUBLISHED = {
  name: '已发布的商品',
  open: () => navigateTo('GoodsPublishListController', {}),
  showsUnpaid: false,
};

interface PublishingSetup extends PublishEnding {
  /** The form's route parameters. An unpaid deposit can be for the same goods only if server and goods type match. */
  params: PublishRouteParams;
  /**
   * Returns the form as a request if it passes its checks. Otherwise returns `undefined`: the seller has been told why
   * the form can't be sent, or has left the screen.
   */
  toCheckedRequest(isStillThere: IsStillThere): Promise<GoodsPublishRequest | undefined>;
  /** Shows why publishing is frozen as a toast if the reason arrives as plain text. */
  toastsPlainFreeze?: boolean;
}

/** What every publish form does from the press on its last button to the next screen. */
export function usePublishing({ params, toCheckedRequest, toastsPlainFreeze, ...ending }: PublishingSetup) {
  const { isEdit } = ending;
  const { showFreeze } = usePublishGate();
  const passQuestion = usePreventionQuestion();
  const after = useAfterPublish(ending);
  const deposit = useBilling({
    ...PUBLICATION,
    buys: ['押金', params.shopNo, params.lastId, goodsTypeOf(params)].join(' '),
    // An edit needs the list too, so that the seller is warned if no answer came. A second edit would be refused, as if
    // the first had failed.
    list: PUBLISHED,
    onLeave: ending.closeEarlierSteps,
  });
  // Refresh the list when a deposit is paid. The seller may have left the cashier before that, and would find a list
  // without the goods.
  useAppEvent('PayOrderCharged', () => appEvents.emit('NeedRefreshPublishList'));

  /** The account already saved as a preset. Without this, each corrected form would save it again. */
  const savedAccount = useRef('');
  /** The account that should have been saved as a preset by a request that got no answer. */
  const unansweredAccount = useRef('');

  /**
   * Checks whether `unansweredAccount` was saved. Read the form again after this, since the seller can change it
   * meanwhile.
   */
  async function checkUnansweredAccount(request: GoodsPublishRequest) {
    const account = JSON.stringify(request.GeneraltFormInfo.FormInfo);
    if (account !== unansweredAccount.current || !(await isPreset(request))) return;
    savedAccount.current = account;
    unansweredAccount.current = '';
  }

  async function submitData(request: GoodsPublishRequest): Promise<Outcome<PublishResult | null>> {
    const { FormInfo, IsSave } = request.GeneraltFormInfo;
    const account = JSON.stringify(FormInfo);
    const hideLoading = ToastUtil.showLoadingWithText('');
    const GeneraltFormInfo = { FormInfo, IsSave: IsSave && account !== savedAccount.current };
    const answer = await call(
      isEdit ? publishingApi.edit : publishingApi.add,
      { ...request, GeneraltFormInfo },
      { quiet: [PUBLISHING_FROZEN, ACTIVITY_REQUIRED] },
    );
    hideLoading();
    if (answer.ok && IsSave) savedAccount.current = account;
    if (mayBeDone(answer) && IsSave) unansweredAccount.current = account;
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

  /** Returns a failure, or the deposit to pay before the goods are listed. Returns nothing once they are listed. */
  async function publish(request: GoodsPublishRequest, isStillThere: IsStillThere) {
    const answer = await submitData(request);
    // After a failure, the edit may have been done all the same, or the goods may have changed elsewhere. So refresh
    // the seller's list.
    if (isEdit && !answer.ok) appEvents.emit('NeedRefreshPublishList');
    if (!answer.ok && !hasNoAnswer(answer)) showRefusal(answer, isStillThere());
    if (!answer.ok || answer.data?.IsPayCash) return answer;
    await after.finish(answer.data?.GoodsNo?.[0]);
    return undefined;
  }

  // Each request adds goods, so the lock holds until the next screen has opened.
  const submit = useSubmitLock(async (isStillThere) => {
    dismissKeyboard();
    if (after.isPublished()) return after.goOn();
    const pressed = await toCheckedRequest(isStillThere);
    if (!pressed || !(await passQuestion())) return;
    await checkUnansweredAccount(pressed);
    // Read the form again after these questions, since the seller can change it meanwhile. Send what it shows now.
    await deposit.submit(
      isStillThere,
      () => toCheckedRequest(isStillThere),
      (request) => publish(request, isStillThere),
    );
  });

  return { submit, isPublished: after.isPublished };
}
