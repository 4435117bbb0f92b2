import Big from 'big.js';
import type { ValueAddedService } from '#/core/api/game/addedServices';
import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import { ChargeType, type CollectionFeeRule, PERCENT_FEE } from '#/core/api/order/fees';
import { SERVICES_WITH_FORM } from '#/sandbox/world/forms/forms';
import type { Goods } from '#/sandbox/world/goods/record';

// What a trade costs: the services that a buyer can add to the order, and the platform's fee on the sale.

/** The platform cuts a fee after its fourth decimal, and then rounds it to two. */
const toFee = (exact: Big) => Number(exact.round(4, Big.roundDown).toNumber().toFixed(2));

const percentOf = (amount: number, percent: number) => Big(amount).times(percent).div(100);

export const ADDED_SERVICES: ValueAddedService[] = [
  {
    Id: SERVICES_WITH_FORM.short,
    BuyName: '协助换绑',
    BuyExplain: '客服全程协助更换绑定手机，并核对卖家已解除全部绑定。',
    FeeStandard: 15,
  },
  {
    Id: SERVICES_WITH_FORM.full,
    BuyName: '专人陪同验号',
    BuyExplain: '验号师与您一同登录游戏，逐项核对角色信息。',
    OrderMoneyPercent: 2,
    FeeStandard: 3,
    UpperLimit: 20,
  },
  { Id: 'service-contract', BuyName: '电子合同', OrderMoneyPercent: 0.5, LowerLimit: 2 },
];

export const addedServicesOf = ({ dealType }: Goods) =>
  dealType === GoodsDealType.Account ? ADDED_SERVICES : [];

export function addedServiceFee(service: ValueAddedService, amount: number) {
  const fee = toFee(percentOf(amount, service.OrderMoneyPercent ?? 0).plus(service.FeeStandard ?? 0));
  return (
    fee && Math.min(Math.max(fee, service.LowerLimit ?? 0), service.UpperLimit || Number.POSITIVE_INFINITY)
  );
}

export const isTransferable = ({ guarantees }: Goods) => guarantees.includes(GoodsSecurityCode.Transferable);

export const transferFee = (amount: number) => Math.max(toFee(percentOf(amount, 1)), 5);

/** The charges for goods that the seller delivers. */
const OWN_DELIVERY = [ChargeType.SellerDelivery, ChargeType.SellerDirect];

/**
 * The seller's fee on the price. What sellers add to the sale is free. A form loads the fee only when the price
 * changes, and the shown fee must stay right.
 */
export const saleFee = (amount: number, charge: ChargeType) =>
  toFee(percentOf(amount, OWN_DELIVERY.includes(charge) ? 6 : 5));

const COLLECTION_RULES: Partial<Record<GoodsDealType, CollectionFeeRule>> = {
  [GoodsDealType.ServiceDelivery]: { MoneyLimit: 50, SxfType: PERCENT_FEE, SxfMoney: 1.5 },
  [GoodsDealType.SellerDelivery]: { MoneyLimit: 80, SxfType: 1, SxfMoney: 3 },
};

export const collectionRuleOf = (dealType: GoodsDealType) => COLLECTION_RULES[dealType];

export const collectionFee = ({ SxfType, SxfMoney }: CollectionFeeRule, amount: number) =>
  SxfType === PERCENT_FEE ? toFee(percentOf(amount, SxfMoney)) : SxfMoney;
