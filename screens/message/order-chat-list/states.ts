import { CurrentRole, OrderStatus } from '#/core/api/order/codes';
import { ANY_STATE } from '#/core/api/order/orderChat';

export interface StateChoice {
  state: OrderStatus | typeof ANY_STATE;
  text: string;
}

export const OrderChatStateList: readonly StateChoice[] = [
  { state: ANY_STATE, text: '全部状态' },
  { state: OrderStatus.Unpaid, text: '等待支付' },
  { state: OrderStatus.Paid, text: '支付成功' },
  { state: OrderStatus.CancelRequested, text: '申请取消' },
  { state: OrderStatus.PreparingShipment, text: '准备发货' },
  { state: OrderStatus.Shipping, text: '正在发货' },
  { state: OrderStatus.Shipped, text: '发货完成' },
  { state: OrderStatus.ServiceIntervening, text: '客服介入' },
  { state: OrderStatus.ScreenshotsTaken, text: '截图完成' },
  { state: OrderStatus.PurchaseConfirmed, text: '确认购买' },
  { state: OrderStatus.PartlyCompleted, text: '部分完成' },
  { state: OrderStatus.Completed, text: '交易成功' },
  { state: OrderStatus.Cancelled, text: '交易取消' },
];

export const ALL_ORDERS: StateChoice = { state: ANY_STATE, text: '全部订单' };

const SELLER_STATES = [
  OrderStatus.Paid,
  OrderStatus.PreparingShipment,
  OrderStatus.Shipped,
  OrderStatus.Completed,
];

function chipsOf(states: readonly number[]) {
  return [ALL_ORDERS, ...OrderChatStateList.filter(({ state }) => states.includes(state))];
}

export const QUICK_CHIPS = {
  [CurrentRole.Buyer]: chipsOf([OrderStatus.Unpaid, ...SELLER_STATES]),
  [CurrentRole.Seller]: chipsOf(SELLER_STATES),
};
