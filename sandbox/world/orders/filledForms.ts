/*
 * Makes up what buyers and sellers have entered in the forms of a staged order. The deal type
 * decides which forms are filled, and each field gets its answer by its displayed name. The result
 * is keyed by the form's object type, as an order stores it.
 */
import { FormObjectType } from '#/core/api/form/codes';
import { OrderDealType } from '#/core/api/order/codes';
import { formOf } from '#/sandbox/world/forms/forms';
import type { Order } from '#/sandbox/world/orders/record';

const ANSWERS: Record<string, string> = {
  收货角色: '一剑霜寒',
  交易地点: '主城仓库旁',
  游戏账号: 'xinghe0612',
  游戏密码: 'Xh#2025qiu',
  角色等级: '85',
  联系QQ: '528817460',
  备注: '晚上八点后在线',
};

/**
 * A given `answers` replaces the default set and is not merged with it, so a field whose name it
 * lacks gets an empty string.
 */
const filled = (type: FormObjectType, answers = ANSWERS) => ({
  [type]: formOf(type).map(({ FldGuid, FldName }) => ({ FldId: FldGuid, FldValue: answers[FldName] ?? '' })),
});

/** What the parties of a staged order have filled in. */
export function filledForms({ dealType, shown }: Order): Order['forms'] {
  switch (dealType) {
    // The receipt form is present when `BuyerCompletedForm` is set; otherwise the spread adds
    // nothing.
    case OrderDealType.Receiving:
      return {
        ...filled(FormObjectType.Shipment, { 角色所在地图: '主城' }),
        ...(shown.BuyerCompletedForm &&
          filled(FormObjectType.Receipt, { ...ANSWERS, 收货角色: '金玉 满堂Vx' })),
      };
    // Both forms fit in one object because their type keys differ. In the buyer's form, a field
    // other than 联系QQ stays empty.
    case OrderDealType.Account:
      return { ...filled(FormObjectType.Account), ...filled(FormObjectType.Buyer, { 联系QQ: '528817460' }) };
    case OrderDealType.Mall:
    case OrderDealType.Coupon:
      return filled(FormObjectType.Mall);
    case OrderDealType.SellerDirect:
    case OrderDealType.SellerDirectWithProof:
      return filled(FormObjectType.SellerDelivery);
    case OrderDealType.PointCard:
      return {};
    default:
      return filled(FormObjectType.Buyer);
  }
}
