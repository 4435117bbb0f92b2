import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { OrderDealType } from '#/core/api/order/codes';
import { type Context, refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';
import { ownOffer } from '#/sandbox/services/goods/ownOffers';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import { formOf, TRUSTEESHIP_FORM_TYPE } from '#/sandbox/world/forms/forms';
import type { User } from '#/sandbox/world/users';

function supportedOffer(number: string, merchant: Context & { user: User }) {
  const offer = ownOffer(number, [OrderDealType.Mall], merchant);
  return offer instanceof Refusal || offer.supportsTrusteeship ? offer : refuse('该商品不支持托管');
}

export const trusteeship = serve(trusteeshipApi, {
  toggle: signedIn(({ shopNumber }, merchant) => {
    const offer = supportedOffer(shopNumber, merchant);
    if (offer instanceof Refusal) return offer;
    if (!offer.trusteeshipValues) return refuse('请先进行托管设置');
    offer.inTrusteeship = !offer.inTrusteeship;
  }),

  info: signedIn(({ ShopNumber }, merchant) => {
    const offer = supportedOffer(ShopNumber, merchant);
    if (offer instanceof Refusal) return offer;
    return { FormData: offer.trusteeshipValues?.map(({ FldId, FldValue }) => ({ FldId, Value: FldValue })) };
  }),

  save: signedIn(({ ShopNumber, Data }, merchant) => {
    const offer = supportedOffer(ShopNumber, merchant);
    if (offer instanceof Refusal) return offer;
    const fields = formOf(TRUSTEESHIP_FORM_TYPE, gameOf(offer.lastId)?.Id, offer.goodsTypeId);
    const isWhole = fields.every(
      ({ FldGuid, IsRequired }) =>
        !IsRequired || Data.some(({ FldId, FldValue }) => FldId === FldGuid && FldValue.trim() !== ''),
    );
    if (!isWhole) return refuse('请完善托管信息');
    offer.trusteeshipValues = Data;
  }),
});
