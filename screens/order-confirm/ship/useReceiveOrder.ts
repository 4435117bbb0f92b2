import { useForm, useFormOf } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import { offersApi } from '#/core/api/goods/offers';
import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import type { CreateReceiveRequest } from '#/core/api/order/offerOrders';
import { useLoad } from '#/core/hooks/useLoad';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { proceedsOf } from '#/core/money/offerRates';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { loadComplaint, passesInOrder } from '#/screens/order-confirm/form/checks';
import { isAsShown } from '#/screens/order-confirm/offers/isAsShown';
import { orderOrigin } from '#/screens/order-confirm/ordering/orderOrigin';
import { useTradeInfo } from '#/screens/order-confirm/ordering/useTradeInfo';
import { tradeFieldsOf, tradeValuesOf, withEntered } from '#/screens/order-confirm/ship/tradeFields';

const PROMPT = { tradeType: 7, infoType: 5, byRoute: true };

/**
 * A receiving offer, and everything that its seller fills in. The sheet requests its forms by the offer's own game and
 * route. The older page looks up the game in the catalogue, and sends no route.
 */
export function useReceiveOrder(ShopNumber: string, screen: 'sheet' | 'page') {
  const isSheet = screen === 'sheet';
  const layout = isSheet ? 'publish' : 'compact';
  const getDetail = (options?: CallOptions) => call(offersApi.receiveDetail, { ShopNumber }, options);
  const detail = useLoad(getDetail, { key: ShopNumber });
  const offer = detail.data ?? undefined;
  const info = useTradeInfo({
    listing: offer && { ...offer, GoodsTypeCate: isSheet ? offer.GoodsTypeCate : undefined },
    prompt: PROMPT,
    withoutGame: isSheet,
  });
  const { game, prompt, contact } = info;
  const GameId = (isSheet ? offer?.GameId : game?.id) ?? '';
  const { goodsTypeId: GoodsType, lastId } = info.formGoods;

  async function getTradeFields(options: CallOptions) {
    const config = await call(receiveConfigApi.forShipper, { GameId, GoodsType, ShopNumber }, options);
    return config.ok ? { ...config, data: tradeFieldsOf(config.data, isSheet ? '请输入' : '') } : config;
  }
  const tradeFields = useLoad(getTradeFields, {
    key: [GameId, GoodsType, ShopNumber],
    enabled: GameId !== '',
  });
  const tradeForm = useFormOf(layout, tradeFields);
  const receiveForm = useForm({
    layout,
    query: GameId !== '' && {
      ObjectId: GameId,
      TypeId: GoodsType,
      ObjectType: FormObjectType.Shipment,
      ...(isSheet && { goodsLastId: lastId }),
    },
    goods: { ...info.formGoods, gameId: GameId },
  });

  const loads = [detail, ...info.loads, tradeForm, receiveForm];

  return {
    detail,
    loads,
    offer,
    game,
    prompt,
    tradeForm,
    receiveForm,
    contact,

    isLoaded: () => passesInOrder([() => loadComplaint(loads)]),
    /** The request to send, or `undefined` if the merchant has changed the price meanwhile. */
    async request(isStillThere: IsStillThere, count: string): Promise<CreateReceiveRequest | undefined> {
      const { IsPC, ClientType, ReturnUrl } = orderOrigin();
      const request = {
        GoodsNo: ShopNumber,
        Count: Number(count),
        ...tradeValuesOf(tradeForm.store.records()),
        IsPC,
        ClientType,
        FormValues: receiveForm.store.values(),
        ContactFormValues: isSheet ? contact.allValues() : contact.values(),
        ReturnUrl,
      };
      const isCurrent = await isAsShown(isStillThere, detail, getDetail, (now) => proceedsOf(count, now));
      return isCurrent ? request : undefined;
    },
    /** Call after a refusal: the merchant may have changed the ways to trade. Choices still offered are kept. */
    async renewTradeFields() {
      const now = await getTradeFields({ quiet: true });
      if (now.ok) tradeFields.setData(() => withEntered(now.data, tradeForm.store.records()));
    },
  };
}

export type ReceiveOrder = ReturnType<typeof useReceiveOrder>;
