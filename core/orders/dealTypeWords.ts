import { OrderDealType } from '#/core/api/order/codes';

const FULL_NAMES: Record<number, string> = {
  [OrderDealType.ServiceDelivery]: '客服代发',
  [OrderDealType.SellerDelivery]: '卖家发货',
  [OrderDealType.Account]: '账号交易',
  [OrderDealType.Mall]: '商城交易',
  [OrderDealType.Receiving]: '收货交易',
  [OrderDealType.FirstCharge]: '首充号',
  [OrderDealType.Renewal]: '续充',
  [OrderDealType.TopUp]: '代充',
  [OrderDealType.PointCard]: '点卡',
  [OrderDealType.Coupon]: '商城交易',
  [OrderDealType.SellerDirect]: '卖家发货',
  [OrderDealType.SellerDirectWithProof]: '卖家发货',
};

/** The full name of a trade mode. Its badge has shorter words of its own. */
export const handleDealType = (code: number | string | null | undefined) => FULL_NAMES[Number(code)];

/**
 * The trade mode in which goods published under this code are sold. The mall's code stands for goods that sellers
 * deliver themselves.
 */
export const publishedAs = (code: number) =>
  code === OrderDealType.Mall ? OrderDealType.SellerDirectWithProof : code;

const BY_MERCHANT = '客服不主动参与，由认证商家与买家自主完成交易';
const BY_BOTH_PARTIES = '客服不主动参与，双方自主完成交易';

const DESCRIPTIONS: Record<number, string> = {
  [OrderDealType.ServiceDelivery]: '卖家将账号寄存在Velmora，由客服替卖家上号发货',
  [OrderDealType.SellerDelivery]: '卖家自己上号发货，客服协助双方交易',
  [OrderDealType.Account]: '卖家寄存账号在Velmora,客服移交给买家',
  [OrderDealType.Mall]: BY_MERCHANT,
  [OrderDealType.Receiving]: '客服不主动参与,由收货商家与出货方自主完成交易。',
  [OrderDealType.Coupon]: BY_MERCHANT,
  [OrderDealType.SellerDirect]: BY_BOTH_PARTIES,
  [OrderDealType.SellerDirectWithProof]: BY_BOTH_PARTIES,
};

/** A trade mode in one sentence. */
export const getDealType = (code: number) => DESCRIPTIONS[code] ?? '客服不主动参与，由买卖双方自主完成交易';

/** By the id of the deal-type filter, which is a text; "-1" is every trade mode. */
const LIST_TITLES = new Map<unknown, { orders: string; goods: string }>([
  ['-1', { orders: '我购买的商品', goods: '我发布的商品' }],
  ['1', { orders: '客服代发订单', goods: '客服代发商品' }],
  ['2', { orders: '卖家发货订单', goods: '卖家发货商品' }],
  ['3', { orders: '账号订单', goods: '账号商品' }],
  ['4', { orders: '商城订单', goods: '商城商品' }],
  ['5', { orders: '收货订单', goods: '收货商品' }],
  ['6', { orders: '首充号订单', goods: '首充商品' }],
  ['7', { orders: '首充号续充订单', goods: '续充商品' }],
  ['8', { orders: '代充订单', goods: '代充商品' }],
  ['10', { orders: '点券商城订单', goods: '点券商城商品' }],
]);

/** The title of an order list. */
export const getGoodsType = (filterId: string) => LIST_TITLES.get(filterId)?.orders ?? '';

/** The title of a published-goods list. */
export const getPublishGoodsType = (filterId: string) => LIST_TITLES.get(filterId)?.goods ?? '';
