import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import { GoodsDealType } from '#/core/api/goods/codes';
import { type CreateTopUpRequest, topUpOrderApi } from '#/core/api/order/topUpOrder';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import {
  checkFilled,
  haveAnswered,
  passesAll,
  passesInOrder,
  valueComplaints,
} from '#/screens/order-confirm/form/checks';
import { borrowedRepeatComplaint } from '#/screens/order-confirm/form/roleRepeat';
import { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { orderOrigin } from '#/screens/order-confirm/ordering/orderOrigin';
import { usePlaceOrder } from '#/screens/order-confirm/ordering/usePlaceOrder';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';
import { goodsOf, topUpTypeOf } from '#/screens/order-confirm/top-up/denominations';
import { useTopUpGoods } from '#/screens/order-confirm/top-up/useTopUpGoods';

const PROMPT = { tradeType: 5, infoType: 7 };

export function useTopUpOrder(shopNumber: string, isXc: boolean) {
  const agreement = useAgreement();
  const denominations = useTopUpGoods(shopNumber, isXc);
  const { goods } = denominations;
  const { game, prompt, contact, formGoods, retry } = useTradeInfo({
    listing: goods && { LastId: goods.LastId, GoodsType: goods.GoodsType },
    prompt: Number(goods?.DealType) > 0 ? PROMPT : undefined,
  });
  const FormType =
    goods?.DealType === GoodsDealType.SellerDelivery ? FormObjectType.SellerDelivery : FormObjectType.Buyer;
  const form = useForm({
    layout: 'confirm',
    query: game && { ObjectId: game.id, TypeId: formGoods.goodsTypeId, ObjectType: FormType },
    goods: formGoods,
  });
  const placeOrder = usePlaceOrder();

  const confirm = useSubmitLock(async () => {
    retry();
    const isLoaded = haveAnswered([...new Set([denominations.source, denominations.detail]), form]);
    if (!passesInOrder([agreement.complaint, () => checkFilled(form), contact.complaint]) || !isLoaded)
      return;

    // The order is what the screen showed at the press, whatever is edited while the gate is asked.
    const records = form.store.records();
    const request: CreateTopUpRequest = {
      Account: '',
      Type: topUpTypeOf(game?.typeName),
      FormType,
      ...orderOrigin(),
      Goods: goodsOf(denominations.rows),
      FormValues: form.store.values(),
      ContactFormValues: contact.values(),
    };
    await placeOrder(() =>
      passesAll([...valueComplaints(records), borrowedRepeatComplaint(records)])
        ? call(topUpOrderApi.create, request)
        : undefined,
    );
  });

  return { game, prompt, denominations, form, contact, agreement, confirm };
}
