import type { DealTypeOption } from '#/core/api/game/dealTypes';
import { OrderDealType } from '#/core/api/order/codes';

/** The ways in which users can sell. */
export const DEAL_TYPE_NAMES: Partial<Record<OrderDealType, Omit<DealTypeOption, 'Id'>>> = {
  [OrderDealType.ServiceDelivery]: { GameName: '客服代发', GameNameSpell: 'kfdfkefudaifa' },
  [OrderDealType.SellerDelivery]: { GameName: '卖家发货', GameNameSpell: 'mjfhmaijiafahuo', ReConnamd: '1' },
  [OrderDealType.Account]: { GameName: '账号交易', GameNameSpell: 'zhjyzhanghaojiaoyi' },
  [OrderDealType.Mall]: { GameName: '担保交易', GameNameSpell: 'dbjydanbaojiaoyi' },
};
