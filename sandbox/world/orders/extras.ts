import Big from 'big.js';
import type { ValueAddedService } from '#/core/api/game/addedServices';
import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import { ChargeType, type CollectionFeeRule, PERCENT_FEE, SaleService } from '#/core/api/order/fees';
import { SERVICES_WITH_FORM } from '#/sandbox/world/forms/forms';
import type { Goods } from '#/sandbox/world/goods/record';

// What a buyer can add to an order, and what it costs.

/** The platform cuts a fee after its fourth decimal, and then writes the stored number with two. */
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

/** What a seller pays, in percent of the price. */
const SALE_PERCENT = 5;
const CHARGE_PERCENT: Record<string, number> = {
  [ChargeType.SellerDelivery]: 6,
  [ChargeType.SellerDirect]: 7,
};
const SERVICE_PERCENT: Record<string, number> = {
  [SaleService.Deposit]: 0.5,
  [SaleService.SafeGuard]: 1,
  [SaleService.AssignedBuyer]: 2,
};

export function saleFee(amount: number, charge: string | number, services: (string | number)[]) {
  const percents = services.map((service) => SERVICE_PERCENT[service] ?? 0);
  return toFee(
    percentOf(
      amount,
      percents.reduce((sum, each) => sum + each, CHARGE_PERCENT[charge] ?? SALE_PERCENT),
    ),
  );
}

const COLLECTION_RULES: Partial<Record<GoodsDealType, CollectionFeeRule>> = {
  [GoodsDealType.ServiceDelivery]: { MoneyLimit: 50, SxfType: PERCENT_FEE, SxfMoney: 1.5 },
  [GoodsDealType.SellerDelivery]: { MoneyLimit: 80, SxfType: 1, SxfMoney: 3 },
};

export const collectionRuleOf = (dealType: GoodsDealType) => COLLECTION_RULES[dealType];

export const collectionFee = ({ SxfType, SxfMoney }: CollectionFeeRule, amount: number) =>
  SxfType === PERCENT_FEE ? toFee(percentOf(amount, SxfMoney)) : SxfMoney;
