import { OrderStatus, PriceReductionStatus, PublishedGoodsStatus } from '#/core/api/order/codes';
import { CommonUtils } from '#/core/validation/emptiness';

type Status = number | string | null | undefined;

const NO_STATUS_YET = '等待处理';

const ORDER_WORDS: Record<OrderStatus, string> = {
  [OrderStatus.Completed]: '交易成功',
  [OrderStatus.Paid]: '支付成功',
  [OrderStatus.Cancelled]: '交易取消',
  [OrderStatus.Unpaid]: '等待支付',
  [OrderStatus.VerifyingAccount]: '验证账号',
  [OrderStatus.LockedTransfer]: '封锁过户',
  [OrderStatus.OrdinaryTransfer]: '一般过户',
  [OrderStatus.Transferred]: '过户完成',
  [OrderStatus.SafetyPeriod]: '安全时间',
  [OrderStatus.Shipping]: '正在发货',
  [OrderStatus.Shipped]: '发货完成',
  [OrderStatus.HandingOver]: '移交资料',
  [OrderStatus.Pending]: '等待处理',
  [OrderStatus.TakingScreenshots]: '客服截图',
  [OrderStatus.PurchaseConfirmed]: '确认购买',
  [OrderStatus.ScreenshotsTaken]: '截图完成',
  [OrderStatus.ExtractingAccount]: '提取账号',
  [OrderStatus.VerifyingScreenshots]: '验证截图',
  [OrderStatus.PreparingShipment]: '准备发货',
  [OrderStatus.CancelRequested]: '申请取消',
  [OrderStatus.Reassigned]: '转单处理',
  [OrderStatus.ScreenshotsFailed]: '截图失败',
  [OrderStatus.AwaitingReview]: '等待审核',
  [OrderStatus.Approved]: '审核成功',
  [OrderStatus.ServiceIntervening]: '客服介入',
  [OrderStatus.PartlyCompleted]: '部分完成',
  [OrderStatus.Verified]: '验证完成',
  [OrderStatus.AwaitingStock]: '等待出库',
};

const PRICE_REDUCTION_WORDS: Record<PriceReductionStatus, string> = {
  [PriceReductionStatus.AwaitingSeller]: '待确认',
  [PriceReductionStatus.Accepted]: '卖家同意',
  [PriceReductionStatus.Withdrawn]: '买家撤销',
  [PriceReductionStatus.AcceptedSecond]: '卖家同意',
  [PriceReductionStatus.AcceptedThird]: '卖家同意',
  [PriceReductionStatus.Unpaid]: '等待支付',
  [PriceReductionStatus.Failed]: '降价失败',
};

const GOODS_WORDS: Record<PublishedGoodsStatus, string> = {
  [PublishedGoodsStatus.AwaitingReview]: '等待审核',
  [PublishedGoodsStatus.Approved]: '审核成功',
  [PublishedGoodsStatus.Rejected]: '审核失败',
  [PublishedGoodsStatus.OffShelf]: '商品下架',
  [PublishedGoodsStatus.Expired]: '商品过期',
};

const wordOf = (words: Record<number, string>, status: Status) => words[Number(status)] ?? '';

/** The word of an `OrderStatus` or, with the flag, of a `PriceReductionStatus`. */
export function getOrderStr(status: Status, isPriceReduction = false) {
  if (CommonUtils.isEmpty(status)) return NO_STATUS_YET;
  if (!isPriceReduction) return wordOf(ORDER_WORDS, status);
  return typeof status === 'number' ? wordOf(PRICE_REDUCTION_WORDS, status) : '';
}

/** The word of a `PublishedGoodsStatus`. */
export const getGoodsStr = (status: Status) =>
  CommonUtils.isEmpty(status) ? NO_STATUS_YET : wordOf(GOODS_WORDS, status);

/** What is left of a goods item's top placement. */
export function getLastTime(seconds: number) {
  const rest = seconds % 3600;
  const hours = seconds === 0 ? '00' : Math.floor(seconds / 3600);
  const minutes = rest === 0 ? '00' : Math.floor(rest / 60);
  return `${hours}小时${minutes}分钟`;
}
