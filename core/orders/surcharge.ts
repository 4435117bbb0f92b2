import { CurrentRole, OrderDealType } from '#/core/api/order/codes';
import { NOT_INSURED, type OrderRecord } from '#/core/api/order/orders';
import { saveNumber } from '#/core/money/format';

type Priced = Partial<
  Pick<OrderRecord, 'CurrentRole' | 'Goods' | 'BuyInsuranceType' | 'ServiceFee' | 'RedPacketMoney'>
>;

/** What an order's `ServiceFee` is for. For a buyer it is the total of everything ordered besides the goods. */
export function feeNameOf({ CurrentRole: role, Goods, BuyInsuranceType = NOT_INSURED }: Priced) {
  if (role !== CurrentRole.Buyer || Goods?.[0]?.DealType === OrderDealType.Receiving) return '手续费';
  return BuyInsuranceType === NOT_INSURED ? '服务费' : '交易安全险等服务费';
}

/** Why a buyer is asked for more or less than an order's goods cost; empty when they are not. */
export function surchargeNote(order: Priced) {
  const [fee, packet] = [Number(order.ServiceFee) || 0, Number(order.RedPacketMoney) || 0];
  if (order.CurrentRole !== CurrentRole.Buyer) return '';
  return [
    fee > 0 && `另付${feeNameOf(order)}¥${saveNumber(fee, 2)}`,
    packet > 0 && `红包抵扣¥${saveNumber(packet, 2)}`,
  ]
    .filter(Boolean)
    .join('，');
}
