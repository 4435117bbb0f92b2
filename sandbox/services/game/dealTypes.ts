import { type DealTypeOption, dealTypesApi } from '#/core/api/game/dealTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { serve } from '#/sandbox/gateway/handlers';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';

const NAMES: Partial<Record<OrderDealType, Omit<DealTypeOption, 'Id'>>> = {
  [OrderDealType.ServiceDelivery]: { GameName: '客服代发', GameNameSpell: 'kfdfkefudaifa' },
  [OrderDealType.SellerDelivery]: { GameName: '卖家发货', GameNameSpell: 'mjfhmaijiafahuo', ReConnamd: '1' },
  [OrderDealType.Account]: { GameName: '账号交易', GameNameSpell: 'zhjyzhanghaojiaoyi' },
  [OrderDealType.Mall]: { GameName: '担保交易', GameNameSpell: 'dbjydanbaojiaoyi' },
};

export const dealTypes = serve(dealTypesApi, {
  sellList: ({ gameShopTypeId }) =>
    (goodsTypesOf(gameShopTypeId)[0]?.dealTypes ?? []).map((code) => ({
      Id: String(code),
      GameName: '',
      ReConnamd: '0',
      ...NAMES[code],
    })),
});
