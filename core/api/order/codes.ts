export enum OrderStatus {
  /** 交易成功 */
  Completed = 1,
  /** 支付成功 */
  Paid = 2,
  /** 交易取消 */
  Cancelled = 3,
  /** 等待支付 */
  Unpaid = 4,
  /** 验证账号 */
  VerifyingAccount = 5,
  /** 封锁过户 */
  LockedTransfer = 6,
  /** 一般过户 */
  OrdinaryTransfer = 7,
  /** 过户完成 */
  Transferred = 8,
  /** 安全时间 */
  SafetyPeriod = 9,
  /** 正在发货 */
  Shipping = 10,
  /** 发货完成 */
  Shipped = 11,
  /** 移交资料 */
  HandingOver = 12,
  /** 等待处理 */
  Pending = 13,
  /** 客服截图 */
  TakingScreenshots = 14,
  /** 确认购买 */
  PurchaseConfirmed = 15,
  /** 截图完成 */
  ScreenshotsTaken = 16,
  /** 提取账号 */
  ExtractingAccount = 17,
  /** 验证截图 */
  VerifyingScreenshots = 18,
  /** 准备发货 */
  PreparingShipment = 19,
  /** 申请取消 */
  CancelRequested = 20,
  /** 转单处理 */
  Reassigned = 21,
  /** 截图失败 */
  ScreenshotsFailed = 22,
  /** 等待审核 */
  AwaitingReview = 23,
  /** 审核成功 */
  Approved = 24,
  /** 客服介入 */
  ServiceIntervening = 25,
  /** 部分完成 */
  PartlyCompleted = 26,
  /** 验证完成 */
  Verified = 27,
  /** 等待出库 */
  AwaitingStock = 28,
}

/** The trade mode of orders and published goods. */
export enum OrderDealType {
  /** 客服代发 */
  ServiceDelivery = 1,
  /** 卖家发货, with customer service assisting. */
  SellerDelivery = 2,
  /** 账号 */
  Account = 3,
  /** 商城 */
  Mall = 4,
  /** 收货 */
  Receiving = 5,
  /** 首充 */
  FirstCharge = 6,
  /** 续充 */
  Renewal = 7,
  /** 代充 */
  TopUp = 8,
  /** 点卡 */
  PointCard = 9,
  /** 点券 */
  Coupon = 10,
  /** 卖家发货, between the two parties alone. */
  SellerDirect = 11,
  /** 卖家发货, between the two parties alone; the seller proves it with screenshots. */
  SellerDirectWithProof = 12,
}

/** The deals in which a merchant charges a game account. */
export const CHARGE_DEALS = [OrderDealType.FirstCharge, OrderDealType.Renewal, OrderDealType.TopUp];

/** Whether the viewer is the buyer or the seller of an order. */
export enum CurrentRole {
  Buyer = 1,
  Seller = 2,
}

export enum PriceReductionStatus {
  AwaitingSeller = 0,
  Accepted = 2,
  Withdrawn = 3,
  /** The services have three codes for an accepted bid, and all mean the same. */
  AcceptedSecond = 5,
  AcceptedThird = 6,
  Unpaid = 7,
  Failed = 8,
}

/** The review state of a published goods item. */
export enum PublishedGoodsStatus {
  AwaitingReview = 1,
  Approved = 2,
  Rejected = 3,
  OffShelf = 4,
  Expired = 5,
}
