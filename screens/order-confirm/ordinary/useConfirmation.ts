import { useRef } from 'react';
import { useFreezeNotice } from '#/components/dialogs/useFreezeNotice';
import { GoodsDealType } from '#/core/api/goods/codes';
import { BUYING_FROZEN, createOrderApi } from '#/core/api/order/createOrder';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { BUY_FROZEN_REASON, BUY_FROZEN_TITLE } from '#/core/navigation/gates';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { type Failure, hasNoAnswer } from '#/core/request/outcome';
import { isRecord, parseJson } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';
import {
  type Complaint,
  checkFilled,
  loadComplaint,
  passesAll,
  passesInOrder,
} from '#/screens/order-confirm/form/checks';
import { usePlaceOrder } from '#/screens/order-confirm/ordering/usePlaceOrder';
import type { Contents, OrderRequest } from '#/screens/order-confirm/ordinary/contents';
import { bidComplaint } from '#/screens/order-confirm/ordinary/money/bid';
import { countComplaint, roomComplaint } from '#/screens/order-confirm/ordinary/rules';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';
import type { Pricing } from '#/screens/order-confirm/ordinary/usePricing';

interface ConfirmationOptions {
  ordered: OrderedGoods;
  pricing: Pricing;
  contents: Contents;
  agreementComplaint: () => Complaint;
}

/** Everything from the press on the confirm button to the cashier. */
export function useConfirmation({ ordered, pricing, contents, agreementComplaint }: ConfirmationOptions) {
  const { goods, game, contact } = ordered;
  const { isReduction, bid, insurance, collection } = pricing;
  const { orderForm, transferForm, everyForm } = contents;
  const password = useRef('');
  const showFreeze = useFreezeNotice();
  const { placeOrder } = usePlaceOrder({
    goodsNumber: ordered.shopNumber,
    total: contents.total,
    isBid: isReduction,
    isHeld: goods?.isHeld,
  });

  function checkInput(request: OrderRequest) {
    return passesInOrder([
      () => countComplaint(goods, request.Count),
      () => (goods?.IsAssign && !isFilled(request.BuyPwd) ? '请输入购买密码' : undefined),
      () =>
        collection.isOn ? undefined : roomComplaint(orderForm.store.records(), game?.name, goods?.DealType),
      () => checkFilled(orderForm, everyForm),
      contact.complaint,
      () => transferForm && checkFilled(transferForm, everyForm),
      () => (goods?.DealType === GoodsDealType.Account ? insurance.complaint() : undefined),
      agreementComplaint,
      () => loadComplaint(contents.loads),
    ]);
  }

  function showFailure(failure: Failure) {
    if (failure.kind !== 'refusal' || failure.code !== BUYING_FROZEN) return toastFailure(failure);
    const freeze = parseJson(failure.message);
    if (!isRecord(freeze)) return;
    showFreeze(BUY_FROZEN_TITLE, BUY_FROZEN_REASON, String(freeze.ExpirationTime ?? ''));
  }

  async function getCreateCommonOrder(request: OrderRequest) {
    const created =
      'NeedPrice' in request
        ? await call(createOrderApi.bid, request, { quiet: true })
        : await call(createOrderApi.common, request, { quiet: true });
    if (!created.ok) showFailure(created);
    return created;
  }

  const confirm = useSubmitLock(async (isStillThere) => {
    // The press comes before the blur, so correct the bid now. Don't send a corrected bid: the buyer hasn't seen it.
    if (isReduction && bid !== '' && pricing.leaveBid()) return;

    // Order what the screen showed at the press, even if something is changed while the services answer.
    const request = contents.request(pricing.settle(), password.current);
    const complaints = contents.complaints();
    if (!checkInput(request)) return;
    let isRefused = false;
    await placeOrder(isStillThere, {
      request,
      passes: () =>
        passesAll(isReduction ? [bidComplaint(bid, pricing.askedPrice)] : []) && passesAll(complaints),
      // The request names the version of the goods, so the service checks that itself.
      isAsShown: async (held) => !held || ordered.isAsShown(request.Count - held(ordered.shopNumber)),
      async create(checked) {
        const created = await getCreateCommonOrder(checked);
        isRefused = !created.ok && !hasNoAnswer(created);
        return created;
      },
    });
    // The goods may have been edited or sold, and another order can have taken the red packet.
    if (isRefused) await Promise.all([ordered.renew(), pricing.redPackets.recheck()]);
  });

  // An order that has ended may have freed its red packet.
  useOrderChanges(pricing.redPackets.reload, { isBusy: confirm.busy });

  return {
    confirm,
    setPassword(text: string) {
      password.current = text;
    },
  };
}
