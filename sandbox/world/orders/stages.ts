/*
 * Groups order statuses and supplies the Chinese wording for them. The status lists are shared:
 * `isUnderWay` spreads `ENDED`, and the tabs in tabs.ts rest on `isUnderWay`. The two text tables
 * are partial, so their lookup functions supply a fallback for a status with no entry.
 */
import { OrderDealType, OrderStatus as Status } from '#/core/api/order/codes';
import { refuse } from '#/sandbox/gateway/refusal';

/**
 * A status added here also stops being under way, so in tabs.ts its orders leave the paid tab and
 * go to `toComment` until the party has commented.
 */
export const ENDED = [Status.Completed, Status.Cancelled, Status.PartlyCompleted];

/**
 * Narrower than `isUnderWay`: an order that awaits stock or review is under way but not in this
 * list.
 */
export const SHIPPABLE = [Status.Paid, Status.PreparingShipment, Status.Shipping];

/** Once shipped, these orders complete by themselves if the buyer does nothing. */
export const CONFIRM_THEMSELVES = [OrderDealType.SellerDirectWithProof, OrderDealType.Receiving];

/** Paid, and neither delivered nor ended. */
export const isUnderWay = (status: Status) => ![Status.Unpaid, Status.Shipped, ...ENDED].includes(status);

const STEPS: Partial<Record<Status, string>> = {
  [Status.Unpaid]: '订单已创建，等待付款',
  [Status.Paid]: '买家已付款，等待发货',
  [Status.AwaitingReview]: '订单正在审核',
  [Status.AwaitingStock]: '商品等待出库',
  [Status.PreparingShipment]: '卖家准备发货',
  [Status.Shipping]: '卖家正在发货',
  [Status.Shipped]: '卖家发货完成，等待买家确认收货',
  [Status.ScreenshotsTaken]: '账号截图完成',
  [Status.Verified]: '账号验证完成，等待买家确认购买',
  [Status.PurchaseConfirmed]: '买家已确认购买',
  [Status.CancelRequested]: '买家申请取消订单',
  [Status.ServiceIntervening]: '客服已介入处理',
  [Status.Completed]: '交易成功，货款已转给卖家',
  [Status.PartlyCompleted]: '部分交易完成，余款已退回',
  [Status.Cancelled]: '交易已取消',
};

/** What the progress list and the chat say when an order reaches a status. */
export const stepText = (status: Status) => STEPS[status] ?? '客服正在处理订单';

/**
 * `Shipping` has no entry, so `stateWord` gives it the fallback.
 */
const STATE_WORDS: Partial<Record<Status, string>> = {
  [Status.Unpaid]: '等待支付',
  [Status.Paid]: '支付成功',
  [Status.PreparingShipment]: '准备发货',
  [Status.ScreenshotsTaken]: '截图完成',
  [Status.PurchaseConfirmed]: '确认购买',
  [Status.AwaitingStock]: '等待出库',
  [Status.Shipped]: '发货完成',
  [Status.Verified]: '验证完成',
  [Status.AwaitingReview]: '等待审核',
  [Status.CancelRequested]: '申请取消',
  [Status.ServiceIntervening]: '客服介入',
  [Status.Completed]: '交易成功',
  [Status.PartlyCompleted]: '部分完成',
  [Status.Cancelled]: '交易取消',
};

export const stateWord = (status: Status) => STATE_WORDS[status] ?? '正在发货';

/**
 * Builds the refusal at the moment of the call. It has to be returned to have an effect.
 */
export const wrongState = () => refuse('当前订单状态不支持此操作');
