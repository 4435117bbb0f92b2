import { CHARGE_DEALS, OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import type { OrderFormValue } from '#/core/api/order/orderForms';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { getDealType as describeDealType, handleDealType } from '#/core/orders/dealTypeWords';
import { ENDED, FINISHED } from '#/core/orders/stages';
import { isFilled } from '#/core/validation/emptiness';
import { isAccountBuyer, isBuyer, isReceivingTrade } from '#/screens/order-detail/detail/sides';

export interface OrderInfoRow extends OrderFormValue {
  /** An explanation, in a line of its own. */
  desc?: string;
  isHtml?: boolean;
  /** The row has a button to add the account's transfer. */
  IsTransferAccount?: boolean;
}

/** Where the detail words a trade mode differently from the rest of the app. */
const OWN_DESCRIPTIONS: Partial<Record<Deal, string>> = {
  [Deal.ServiceDelivery]: '卖家提供游戏账号，客服替卖家上号发货',
  [Deal.Account]: '卖家寄存账号在Velmora，客服移交给买家',
};

interface DealTypeLabel {
  name: string;
  desc: string;
}

const getDealType = (dealType: Deal): DealTypeLabel => ({
  name: handleDealType(dealType) ?? '',
  desc: OWN_DESCRIPTIONS[dealType] ?? describeDealType(dealType),
});

const row = (FldName: string, Value: string | undefined): OrderInfoRow => ({ FldName, Value });

function pointCardRows({ DealType, ExtendInfo }: CompletedOrder) {
  if (DealType !== Deal.PointCard || !ExtendInfo) return [];
  const account = isFilled(ExtendInfo.RoleName) ? [row('充值游戏账号:', ExtendInfo.RoleName)] : [];
  return [...account, row('充值数量:', ExtendInfo.GoodsNum)];
}

function quantityRows(order: CompletedOrder) {
  const shipper = order.ExtendInfo;
  if (!isReceivingTrade(order) || !shipper || order.Status === Status.AwaitingReview) {
    return [row('订单数量:', order.NumberDescription)];
  }
  return [
    row('出货角色名称:', shipper.RoleName),
    row('发货方式:', shipper.DiliveryType),
    row('交易地点:', shipper.DealAddr),
    row('出货数量:', shipper.GoodsNum),
    ...(order.HanShui && isBuyer(order) ? [row('应发数量:', order.DeliverDescription)] : []),
  ];
}

function taxRows(order: CompletedOrder) {
  if (!order.HanShui) return [];
  return [
    isBuyer(order) ? row('税后数量:', order.AfterTaxDescription) : row('应发数量:', order.DeliverDescription),
  ];
}

function tradeRows(order: CompletedOrder) {
  if (CHARGE_DEALS.includes(order.DealType)) return [];
  const { name, desc } = getDealType(order.DealType);
  return [{ ...row('交易方式:', name), desc }, ...quantityRows(order), ...taxRows(order)];
}

function transferRows(order: CompletedOrder) {
  const isUnderWay = ![...ENDED, Status.Unpaid].includes(order.Status);
  if (!(order.IsSupportTransferAccount && isAccountBuyer(order) && isUnderWay)) return [];
  const isChosen = order.IsTransferAccount;
  return [{ ...row('选择是否过户:', isChosen ? '是' : '否'), IsTransferAccount: !isChosen }];
}

export function infoRowsOf(
  order: CompletedOrder,
  values: OrderFormValue[] = [],
  warmTip = '',
): OrderInfoRow[] {
  return [
    ...pointCardRows(order),
    ...tradeRows(order),
    ...values.map((value) => ({ ...value, FldName: `${value.FldName ?? ''}:` })),
    ...transferRows(order),
    ...(isFilled(warmTip) ? [{ ...row('温馨提示:', warmTip), isHtml: true }] : []),
  ];
}

/** The goods have been delivered, whether the buyer has confirmed that, disputes it or has yet to answer. */
const DELIVERED = [Status.Shipped, Status.ServiceIntervening, ...FINISHED];

/** Whether the goods were sent automatically, as a list of texts that the buyer can load. */
export const hasReceiptLines = (order: CompletedOrder) =>
  order.DealType === Deal.SellerDirectWithProof &&
  DELIVERED.includes(order.Status) &&
  isBuyer(order) &&
  !order.isGameIcom &&
  Boolean(order.IsAutoSend);
