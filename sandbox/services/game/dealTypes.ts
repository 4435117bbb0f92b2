/*
 * Lists the ways a goods type can be traded, once for the selling form and once with the codes
 * used for fees. Both lists come from `dealTypesOf`, which pairs each code with its name.
 */
import { dealTypesApi } from '#/core/api/game/dealTypes';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { ChargeType } from '#/core/api/order/fees';
import { serve } from '#/sandbox/gateway/handlers';
import { DEAL_TYPE_NAMES, RECYCLING_NAME } from '#/sandbox/world/catalogue/dealTypeNames';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';

/** The codes of the deal types for the fees. None is 0, which would count as not chosen. */
const ORDER_TYPES: Partial<Record<OrderDealType, number>> = {
  [OrderDealType.ServiceDelivery]: 2,
  [OrderDealType.SellerDelivery]: ChargeType.SellerDelivery,
  [OrderDealType.Account]: 3,
  [OrderDealType.Mall]: ChargeType.SellerDirect,
};

function dealTypesOf(goodsTypeId: string) {
  // Only the first goods type found counts; if there is none, the list is empty.
  const [type] = goodsTypesOf(goodsTypeId);
  // For account variants, the mall deal type is shown under the recycling name, while its code
  // stays the same.
  const recycles = type?.Property === GoodsTypeProperty.AccountVariant;
  return (type?.dealTypes ?? []).map((code) => ({
    code,
    name: recycles && code === OrderDealType.Mall ? RECYCLING_NAME : DEAL_TYPE_NAMES[code],
  }));
}

export const dealTypes = serve(dealTypesApi, {
  sellList: ({ gameShopTypeId }) =>
    dealTypesOf(gameShopTypeId).map(({ code, name }) => ({
      Id: String(code),
      GameName: '',
      ReConnamd: '0',
      ...name,
    })),

  // A deal type missing from `ORDER_TYPES` keeps its own code, whereas `ServiceDelivery` becomes
  // 2.
  orderTypes: ({ GoodsTypeId }) =>
    dealTypesOf(GoodsTypeId).map(({ code, name }) => ({
      Id: ORDER_TYPES[code] ?? code,
      Name: name?.GameName ?? '',
    })),
});
