import type { DealTypeOption } from '#/core/api/game/dealTypes';
import { OrderDealType } from '#/core/api/order/codes';

const SELLER_DELIVERS = { GameName: '卖家发货', GameNameSpell: 'mjfhmaijiafahuo', ReConnamd: '1' };

/**
 * The deal type by which accounts with the property `AccountVariant` are recycled. The app recognises it by this name,
 * and calls it "极速回收".
 */
export const RECYCLING_NAME = { GameName: '担保交易', GameNameSpell: 'dbjydanbaojiaoyi' };

/** The ways in which users can sell. Both ways in which the seller delivers have the same name, as their orders do. */
export const DEAL_TYPE_NAMES: Partial<Record<OrderDealType, Omit<DealTypeOption, 'Id'>>> = {
  [OrderDealType.ServiceDelivery]: { GameName: '客服代发', GameNameSpell: 'kfdfkefudaifa' },
  [OrderDealType.SellerDelivery]: SELLER_DELIVERS,
  [OrderDealType.Account]: { GameName: '账号交易', GameNameSpell: 'zhjyzhanghaojiaoyi' },
  [OrderDealType.Mall]: SELLER_DELIVERS,
};
