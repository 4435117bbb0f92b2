import type { DealTypeOption } from '#/core/api/game/dealTypes';
import { OrderDealType } from '#/core/api/order/codes';

const SELLER_DELIVERS = { GameName: '卖家发货', GameNameSpell: 'mjfhmaijiafahuo', ReConnamd: '1' };

/** What an account of the other spelling is sold by: the app calls it "极速回收", and knows it by this name. */
export const RECYCLING_NAME = { GameName: '担保交易', GameNameSpell: 'dbjydanbaojiaoyi' };

/** The ways in which users can sell. The two in which sellers deliver have one name, as their orders do. */
export const DEAL_TYPE_NAMES: Partial<Record<OrderDealType, Omit<DealTypeOption, 'Id'>>> = {
  [OrderDealType.ServiceDelivery]: { GameName: '客服代发', GameNameSpell: 'kfdfkefudaifa' },
  [OrderDealType.SellerDelivery]: SELLER_DELIVERS,
  [OrderDealType.Account]: { GameName: '账号交易', GameNameSpell: 'zhjyzhanghaojiaoyi' },
  [OrderDealType.Mall]: SELLER_DELIVERS,
};
