import { useForm } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import { GoodsDealType } from '#/core/api/goods/codes';
import { topUpOrderApi } from '#/core/api/order/topUpOrder';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { useFormOrder } from '#/screens/order-confirm/ordering/useFormOrder';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';
import { goodsOf, topUpTypeOf } from '#/screens/order-confirm/top-up/denominations';
import { useTopUpGoods } from '#/screens/order-confirm/top-up/useTopUpGoods';

const PROMPT = { tradeType: 5, infoType: 7 };

export function useTopUpOrder(shopNumber: string, isXc: boolean) {
  const agreement = useAgreement();
  const denominations = useTopUpGoods(shopNumber, isXc);
  const { goods } = denominations;
  const { game, prompt, contact, formGoods, ...info } = useTradeInfo({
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
  const { order, loads } = useFormOrder({
    // A repeat charge opens with the first charge's number. Use the number of its own goods once they have loaded.
    goodsNumber: goods?.ShopNumber ?? shopNumber,
    form,
    contact,
    consent: agreement.complaint,
    loads: [...denominations.loads, ...info.loads],
    total: denominations.total,
  });

  const confirm = useSubmitLock(async (isStillThere) => {
    denominations.settle();
    const topUp = {
      Account: '',
      Type: topUpTypeOf(game?.types[0]),
      FormType,
      Goods: goodsOf(denominations.rows),
    };
    await order(isStillThere, {
      toRequest: (shared) => ({ ...topUp, ...shared }),
      endpoint: topUpOrderApi.create,
      isAsShown: (held) => denominations.isAsShown(isStillThere, held),
      onRefused: denominations.reload,
    });
  });

  return { game, prompt, denominations, form, contact, agreement, confirm, loads };
}
