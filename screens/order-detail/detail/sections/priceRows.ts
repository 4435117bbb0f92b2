import { OrderStatus } from '#/core/api/order/codes';
import { accAdd, accMul, accSub } from '#/core/money/arithmetic';
import type { Amount } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { feeNameOf } from '#/core/orders/surcharge';
import { isBuyer, isReceivingTrade } from '#/screens/order-detail/detail/sides';

export interface PriceRow {
  label: string;
  amount: string;
  /** A merchant can lower this fee with a flow packet (流量包). */
  offersFlowPackets?: boolean;
  /** What the buyer has paid in the end. */
  isTotal?: boolean;
}

const orZero = (amount: Amount) => Number(amount) || 0;
const yuan = (amount: Amount) => `¥ ${saveNumber(orZero(amount), 2)}`;

const goodsTotal = ({ Goods }: CompletedOrder) =>
  Goods.reduce((total, line) => accAdd(total, accMul(orZero(line.DealPrice), orZero(line.GoodsCount))), 0);

function amountPaid({ Status, Price, ServiceFee, RedPacketMoney }: CompletedOrder) {
  if (Status === OrderStatus.Unpaid || Status === OrderStatus.Cancelled) return 0;
  return accSub(accAdd(orZero(Price), orZero(ServiceFee)), orZero(RedPacketMoney));
}

export function priceRowsOf(order: CompletedOrder): PriceRow[] {
  const buys = isBuyer(order);
  const isPartial = order.Status === OrderStatus.PartlyCompleted;
  const refunded = order.IsRefundRedPacket ? '(已退回)' : '';
  const packet = orZero(order.RedPacketMoney);
  const fee = Math.max(0, orZero(order.ServiceFee));
  const isMerchant = buys && isReceivingTrade(order);

  return [
    { label: '订单总额：', amount: yuan(goodsTotal(order)) },
    buys && { label: '使用红包：', amount: `${packet > 0 ? '-' : ''}${yuan(packet)}${refunded}` },
    isPartial && { label: '实际成交：', amount: yuan(order.DealPrice) },
    (!buys || isMerchant || fee > 0) && {
      label: `${feeNameOf(order)}：`,
      amount: yuan(fee),
      offersFlowPackets: isMerchant,
    },
    buys && !isPartial && { label: '实际支付：', amount: yuan(amountPaid(order)), isTotal: true },
  ].filter((row) => row !== false);
}
