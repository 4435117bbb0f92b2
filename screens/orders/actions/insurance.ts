import type { PremiumConfig } from '#/core/api/bx/insurance';
import { CHARGE_DEALS, OrderStatus as Status } from '#/core/api/order/codes';
import { NOT_INSURED } from '#/core/api/order/orders';
import type { NamedGoodsLine, NamedOrder } from '#/core/orders/gameNames';
import { ENDED } from '#/core/orders/stages';

const NOT_INSURABLE = [...ENDED, Status.AwaitingReview];

/**
 * Whether to look up insurance for the order. True for an unpaid order too, though it is offered only after payment.
 */
export const isOpenToInsurance = (order: NamedOrder) =>
  order.BuyInsuranceType === NOT_INSURED && !NOT_INSURABLE.includes(order.Status);

const isFor = (config: PremiumConfig, line: NamedGoodsLine) =>
  line.lastIdNew !== undefined &&
  config.LastId === line.lastIdNew &&
  config.GoodsType === line.GoodsTypeIdNew;

export function offersInsurance(
  order: NamedOrder,
  premiums: readonly PremiumConfig[],
  insuresJPAccounts: boolean,
) {
  if (!isOpenToInsurance(order) || order.Status === Status.Unpaid) return false;
  const isCovered = (line: NamedGoodsLine) =>
    !CHARGE_DEALS.includes(line.DealType) &&
    premiums.some(
      (config) => isFor(config, line) && config.Exists && order.Price >= (config.LowestAmount ?? 0),
    );
  const isExcluded = (line: NamedGoodsLine) =>
    line.IsJPAccount && premiums.some(({ LastId }) => LastId === line.lastIdNew);
  return order.Goods.some(isCovered) && (insuresJPAccounts || !order.Goods.some(isExcluded));
}

/** The server (`LastId`) and the goods type that the insurance is bought for. */
export function insuredGoods(
  { Goods }: NamedOrder,
  premiums: readonly PremiumConfig[],
  by: 'firstLine' | 'lastConfig',
) {
  if (by === 'firstLine') return { LastId: Goods[0]?.lastIdNew, GoodsTypeId: Goods[0]?.GoodsTypeIdNew };
  const config = premiums.findLast((each) => Goods.some((line) => isFor(each, line)));
  return { LastId: config?.LastId, GoodsTypeId: config?.GoodsType };
}
