/** How a goods item is traded. Its order carries an `OrderDealType`, whose codes differ. */
export enum GoodsDealType {
  /** 客服代发 */
  ServiceDelivery = 1,
  /** 卖家发货 */
  SellerDelivery = 2,
  /** 账号 */
  Account = 3,
  /** 首充 */
  FirstCharge = 21,
  /** 续充 */
  Renewal = 22,
  /** 代充 */
  TopUp = 23,
}

export const isTopUpDeal = (dealType: GoodsDealType | undefined) =>
  dealType === GoodsDealType.FirstCharge ||
  dealType === GoodsDealType.Renewal ||
  dealType === GoodsDealType.TopUp;

/** The guarantees that a goods item can carry. */
export enum GoodsSecurityCode {
  /** 押金赔付 */
  Deposit = 1,
  /** 卖家已投保 */
  SellerInsured = 2,
  /** 商品可投保 */
  Insurable = 3,
  /** 商家认证 */
  CertifiedMerchant = 4,
  /** 安全保障 */
  DelayedPayout = 5,
  /** 找回包赔 */
  RetrievalCover = 6,
  /** 截图认证 */
  CertifiedScreenshots = 7,
  /** 支持过户 */
  Transferable = 8,
  /** 有货商品 */
  InStock = 9,
  /** 自动发货. Only a query carries it. */
  AutoSend = 10,
  /** 赠永久包赔 */
  PermanentCoverIncluded = 11,
  /** 可购永久包赔 */
  PermanentCoverOffered = 12,
  /** Applies only to a merchant's goods. */
  MerchantCover = 13,
}
