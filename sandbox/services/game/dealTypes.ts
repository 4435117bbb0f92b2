import { dealTypesApi } from '#/core/api/game/dealTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { ChargeType } from '#/core/api/order/fees';
import { serve } from '#/sandbox/gateway/handlers';
import { DEAL_TYPE_NAMES } from '#/sandbox/world/catalogue/dealTypeNames';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';

/** How the fees call the deal types. None is 0, which would count as not chosen. */
const ORDER_TYPES: Partial<Record<OrderDealType, number>> = {
  [OrderDealType.ServiceDelivery]: 2,
  [OrderDealType.SellerDelivery]: ChargeType.SellerDelivery,
  [OrderDealType.Account]: 3,
  [OrderDealType.Mall]: ChargeType.SellerDirect,
};

const dealTypesOf = (goodsTypeId: string) => goodsTypesOf(goodsTypeId)[0]?.dealTypes ?? [];

export const dealTypes = serve(dealTypesApi, {
  sellList: ({ gameShopTypeId }) =>
    dealTypesOf(gameShopTypeId).map((code) => ({
      Id: String(code),
      GameName: '',
      ReConnamd: '0',
      ...DEAL_TYPE_NAMES[code],
    })),

  orderTypes: ({ GoodsTypeId }) =>
    dealTypesOf(GoodsTypeId).map((code) => ({
      Id: ORDER_TYPES[code] ?? code,
      Name: DEAL_TYPE_NAMES[code]?.GameName ?? '',
    })),
});
