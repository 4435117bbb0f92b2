import { useRef } from 'react';
import type { FunctionFrozenModalHandle } from '#/components/dialogs/FunctionFrozenModal';
import type { Form } from '#/components/form/useForm';
import { GoodsDealType } from '#/core/api/goods/codes';
import { BUYING_FROZEN, type CreateOrderRequest, createOrderApi } from '#/core/api/order/createOrder';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { BUY_FROZEN_REASON, BUY_FROZEN_TITLE } from '#/core/navigation/gates';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import type { Failure } from '#/core/request/outcome';
import { isRecord, parseJson } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';
import {
  type Complaint,
  checkFilled,
  haveAnswered,
  type Load,
  passesAll,
  passesInOrder,
} from '#/screens/order-confirm/form/checks';
import { usePlaceOrder } from '#/screens/order-confirm/ordering/usePlaceOrder';
import { type Draft, draftOrder } from '#/screens/order-confirm/ordinary/draft';
import { bidComplaint } from '#/screens/order-confirm/ordinary/money/bid';
import { settledCount } from '#/screens/order-confirm/ordinary/money/count';
import { countComplaint, roomComplaint } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';
import type { Pricing } from '#/screens/order-confirm/ordinary/usePricing';

/** How long the seller has to answer a bid. */
const BID_DAYS = 30;

interface ConfirmationOptions {
  ordered: OrderedGoods;
  pricing: Pricing;
  buyerForm: Form;
  agreementComplaint: () => Complaint;
  loads: readonly Load[];
}

/** Everything from the press on the confirm button to the cashier. */
export function useConfirmation({
  ordered,
  pricing,
  buyerForm,
  agreementComplaint,
  loads,
}: ConfirmationOptions) {
  const { goods, game, contact } = ordered;
  const { isReduction, bid, insurance, transfer } = pricing;
  const password = useRef('');
  const frozenModal = useRef<FunctionFrozenModalHandle>(null);
  const { placeOrder, dialog } = usePlaceOrder({ total: pricing.total, isBid: isReduction });

  function checkInput({ request, orderForm }: Draft) {
    const everyForm = [buyerForm, pricing.collection.form, transfer.form];
    return passesInOrder([
      () => countComplaint(goods, request.Count),
      () => (goods?.IsAssign && !isFilled(request.BuyPwd) ? '请输入购买密码' : undefined),
      () =>
        orderForm === buyerForm
          ? roomComplaint(buyerForm.store.records(), game?.name, goods?.DealType)
          : undefined,
      () => checkFilled(orderForm, everyForm),
      contact.complaint,
      () => (transfer.isOn ? checkFilled(transfer.form, everyForm) : undefined),
      () => (goods?.DealType === GoodsDealType.Account ? insurance.complaint() : undefined),
      agreementComplaint,
    ]);
  }

  function showFailure(failure: Failure) {
    if (failure.kind !== 'refusal' || failure.code !== BUYING_FROZEN) return toastFailure(failure);
    const freeze = parseJson(failure.message);
    if (!isRecord(freeze)) return;
    frozenModal.current?.showModal(
      BUY_FROZEN_TITLE,
      BUY_FROZEN_REASON,
      String(freeze.ExpirationTime ?? ''),
      true,
    );
  }

  async function getCreateCommonOrder(request: CreateOrderRequest) {
    const created = isReduction
      ? await call(createOrderApi.bid, { ...request, OverDay: BID_DAYS, NeedPrice: bid }, { quiet: true })
      : await call(createOrderApi.common, request, { quiet: true });
    if (!created.ok) {
      showFailure(created);
      // Another order can have taken the red packet. One that this form has made gives it to the corrected order.
      pricing.redPackets.reload();
    }
    return created;
  }

  async function commit({ request, complaints }: Draft) {
    if (isReduction && !passesAll([bidComplaint(bid, pricing.askedPrice)])) return undefined;
    return passesAll(complaints) ? () => getCreateCommonOrder(request) : undefined;
  }

  const confirm = useSubmitLock(async (isStillThere) => {
    // In a browser a press ends the editing. A bid that this replaces is not the one the buyer meant.
    if (device.os === 'web' && bid !== '' && pricing.leaveBid()) return;
    const count = settledCount(pricing.count, pricing.stock);
    if (count !== pricing.count) pricing.setEndInput();

    const draft = draftOrder(ordered, pricing, { count, password: password.current, buyerForm });
    contact.retry();
    const isLoaded = haveAnswered(loads);
    if (!checkInput(draft) || !isLoaded) return;
    await placeOrder(isStillThere, { ...draft.request, bid }, () => commit(draft));
  });

  return {
    confirm,
    frozenModal,
    dialog,
    setPassword(text: string) {
      password.current = text;
    },
  };
}
