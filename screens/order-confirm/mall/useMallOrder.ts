import { useForm } from '#/components/form/useForm';
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { type MallOffer, offersApi } from '#/core/api/goods/offers';
import { offerOrdersApi } from '#/core/api/order/offerOrders';
import type { FormRecord } from '#/core/forms/records';
import { whyGone } from '#/core/goods/soldOut';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isFilled } from '#/core/validation/emptiness';
import { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { useMallQuantity } from '#/screens/order-confirm/mall/useMallQuantity';
import { isAsShown } from '#/screens/order-confirm/offers/isAsShown';
import { useFormOrder } from '#/screens/order-confirm/ordering/useFormOrder';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';

const PROMPT = { tradeType: 4, infoType: 11 };

const tradeModeRows = (Value: string | undefined): FormRecord[] =>
  isFilled(Value) ? [{ FldType: FieldType.ReadOnly, FldName: '交易方式', Value }] : [];

const whyOfferGone = ({ ChangeInfo, Inventory }: MallOffer) => whyGone({ ChangeInfo, Count: Inventory });

export function useMallOrder({ shopNumber, goodsNum, minJsNum }: RootStackParams['ShopMallOrderSureModal']) {
  const agreement = useAgreement();
  const getDetail = (options?: CallOptions) =>
    call(offersApi.mallDetail, { ShopNumber: shopNumber }, options);
  const detail = useLoad(getDetail, { key: shopNumber });
  const offer = detail.data ?? undefined;
  const { game, prompt, contact, formGoods, ...info } = useTradeInfo({ listing: offer, prompt: PROMPT });
  const purchase = useMallQuantity({ offer, gameId: game?.id, goodsNum, minJsNum });
  const form = useForm({
    layout: 'confirm',
    query: game && { ObjectId: game.id, TypeId: formGoods.goodsTypeId, ObjectType: FormObjectType.Mall },
    fallbackType: FormObjectType.Buyer,
    goods: formGoods,
    prepare: (fields) => [...tradeModeRows(offer?.TradeType), ...fields],
  });
  const { order, loads } = useFormOrder({
    goodsNumber: shopNumber,
    form,
    contact,
    consent: agreement.complaint,
    loads: [detail, ...info.loads],
    total: purchase.total,
  });

  const confirm = useSubmitLock(async (isStillThere) => {
    const { choice, dealOf } = purchase.settleForOrder();
    await order(isStillThere, {
      toRequest: (shared) => ({ GoodsNo: shopNumber, ...choice, ...shared }),
      endpoint: offerOrdersApi.buy,
      isAsShown: (held) =>
        isAsShown(
          isStillThere,
          detail,
          getDetail,
          (now) => dealOf(now, held?.(shopNumber)),
          held && whyOfferGone,
        ),
      onRefused: detail.reload,
    });
  });

  return { detail, offer, game, prompt, purchase, form, contact, agreement, confirm, loads };
}
