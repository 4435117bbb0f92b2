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
import { isUnheard, mayBeDone, type Outcome, type Refusal } from '#/core/request/outcome';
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
  /** What opened the form. Only a deposit for goods of the same kind and place can be for the same goods. */
  params: PublishRouteParams;
  /**
   * What the form holds, when that passes its checks. Otherwise the seller has been told why it cannot go out, or has
   * gone on.
   */
  toCheckedRequest(isStillThere: IsStillThere): Promise<GoodsPublishRequest | undefined>;
  /** Toasts why publishing is frozen when that comes as a plain text. */
  toastsPlainFreeze?: boolean;
}

/** The road of every publish form, from the press on its last button to the next screen. */
export function usePublishing({ params, toCheckedRequest, toastsPlainFreeze, ...ending }: PublishingSetup) {
  const { isEdit } = ending;
  const { showFreeze } = usePublishGate();
  const passQuestion = usePreventionQuestion();
  const after = useAfterPublish(ending);
  const deposit = useBilling({
    ...PUBLICATION,
    buys: ['押金', params.shopNo, params.lastId, goodsTypeOf(params)].join(' '),
    // A second edit would be refused, as if the first had failed.
    list: PUBLISHED,
    onLeave: ending.closeEarlierSteps,
  });
  // A deposit that was paid outside, after the seller had left the cashier, leads back to a list that lacks the goods.
  useAppEvent('PayOrderCharged', () => appEvents.emit('NeedRefreshPublishList'));

  /** The account that has become a preset. Each corrected form would keep it once more. */
  const keptAccount = useRef('');
  /** The one that was to, when no answer came. */
  const sentAccount = useRef('');

  /** Asked before the form is read for the last time, as it stays in use meanwhile. */
  async function recallAccount(request: GoodsPublishRequest) {
    const account = JSON.stringify(request.GeneraltFormInfo.FormInfo);
    if (account !== sentAccount.current || !(await isPreset(request))) return;
    keptAccount.current = account;
    sentAccount.current = '';
  }

  async function submitData(request: GoodsPublishRequest): Promise<Outcome<PublishResult | null>> {
    const { FormInfo, IsSave } = request.GeneraltFormInfo;
    const account = JSON.stringify(FormInfo);
    const hideLoading = ToastUtil.showLoadingWithText('');
    const GeneraltFormInfo = { FormInfo, IsSave: IsSave && account !== keptAccount.current };
    const answer = await call(
      isEdit ? publishingApi.edit : publishingApi.add,
      { ...request, GeneraltFormInfo },
      { quiet: [PUBLISHING_FROZEN, ACTIVITY_REQUIRED] },
    );
    hideLoading();
    if (answer.ok && IsSave) keptAccount.current = account;
    if (mayBeDone(answer) && IsSave) sentAccount.current = account;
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

  /** Gives what the service wants paid before it lists the goods, if anything. */
  async function publish(request: GoodsPublishRequest, isStillThere: IsStillThere) {
    const answer = await submitData(request);
    // The goods have been edited all the same, or have changed elsewhere: the seller begins again from the list.
    if (isEdit && !answer.ok) appEvents.emit('NeedRefreshPublishList');
    if (!answer.ok && !isUnheard(answer)) showRefusal(answer, isStillThere());
    if (!answer.ok || answer.data?.IsPayCash) return answer;
    await after.finish(answer.data?.GoodsNo?.[0]);
    return undefined;
  }

  // One publish adds one goods item, so the lock holds until the next screen has opened.
  const submit = useSubmitLock(async (isStillThere) => {
    dismissKeyboard();
    if (after.isPublished()) return after.goOn();
    const pressed = await toCheckedRequest(isStillThere);
    if (!pressed || !(await passQuestion())) return;
    await recallAccount(pressed);
    // The form stays in use while all this is asked, and what it shows by then is what goes out.
    await deposit.submit(
      isStillThere,
      () => toCheckedRequest(isStillThere),
      (request) => publish(request, isStillThere),
    );
  });

  return { submit, isPublished: after.isPublished };
}
