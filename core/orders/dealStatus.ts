import { CurrentRole, OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { getOrderStr } from '#/core/orders/statusWords';

export enum DealStatusIcon {
  Success = 1,
  Cancelled = 2,
  Waiting = 3,
}

/** The head of the order detail. */
export interface DealStatusHeader {
  msg: string;
  iconName: DealStatusIcon;
  tip: string;
}

interface OrderFacts {
  Status?: number | null;
  CurrentRole?: number | null;
  DealType?: number | string | null;
  /** A mall seller has handed delivery to customer service. */
  IsTrusteeship?: boolean | null;
  StatusRemark?: string | null;
}

interface View {
  buyer: boolean;
  seller: boolean;
  dealType: OrderDealType;
  trusteeship: boolean;
  remark: string;
}

const SHIP_WITH_PROOF = '请您及时发货，提交发货完成前请上传发货截图！';
const REVIEW_SCREENSHOTS = '请您查看截图及账号安全信息，确认是否购买。';
const SELLER_NOTIFIED = '系统已通知卖家发货，请您耐心等待！';
const SHIP_NOW = '买家已支付成功，请您及时发货!';

const PAID_BUYER_TIPS: Partial<Record<OrderDealType, string>> = {
  [OrderDealType.SellerDelivery]: '系统已通知卖家发货，请您主动联系接手客服协助交易！',
  [OrderDealType.Account]: '客服正在上号为您截图，验证账号安全信息，请您耐心等待！',
  [OrderDealType.Receiving]: '请您及时设置收货信息！',
  [OrderDealType.FirstCharge]: SELLER_NOTIFIED,
  [OrderDealType.PointCard]: '系统正在为您充值，请您耐心等待！',
  [OrderDealType.SellerDirect]: SELLER_NOTIFIED,
  [OrderDealType.SellerDirectWithProof]: SELLER_NOTIFIED,
};

const PAID_SELLER_TIPS: Partial<Record<OrderDealType, string>> = {
  [OrderDealType.SellerDelivery]: '请您主动联系接手客服协助交易',
  [OrderDealType.Receiving]: '请等待收货方提供收货角色信息。',
  [OrderDealType.FirstCharge]: SHIP_NOW,
  [OrderDealType.Renewal]: SHIP_NOW,
  [OrderDealType.TopUp]: SHIP_NOW,
  [OrderDealType.SellerDirectWithProof]: '请您及时发货，提交发货完成前请先上传发货截图！',
};

function paidTip({ buyer, dealType, trusteeship }: View) {
  if (buyer) return PAID_BUYER_TIPS[dealType] ?? '客服正在登录游戏为您发货，请您耐心等待！';
  if (dealType === OrderDealType.Mall || dealType === OrderDealType.Coupon) {
    return trusteeship ? '客服正在上号为您发货，交易期间请您不要登录游戏。' : SHIP_WITH_PROOF;
  }
  return PAID_SELLER_TIPS[dealType] ?? '客服正在登录游戏替您发货，交易期间请不要登录游戏！';
}

function unpaid({ seller, dealType }: View) {
  const [msg, sellerTip] =
    dealType === OrderDealType.Receiving
      ? ['等待收货方付款', '请登录游戏后点击“我已登录游戏”,无法交易请点击”取消订单“。']
      : ['等待买家付款', '正在等待买家支付'];
  return { msg, iconName: DealStatusIcon.Waiting, tip: seller ? sellerTip : '' };
}

function shippingTip({ buyer, dealType }: View) {
  if (buyer) return '卖家已经打开订单正在发货';
  return dealType === OrderDealType.SellerDirectWithProof ? SHIP_WITH_PROOF : '已经打开订单正在发货';
}

function shippedTip({ buyer, dealType }: View) {
  if (buyer) return '请您及时确认收货结果，无货或少货点击‘联系客服’核实处理。';
  if (dealType === OrderDealType.Receiving) return '请您耐心等待收货方确认收货！';
  return '客服正在联系买家确认收货，请您耐心等待！';
}

function screenshotsTaken({ buyer, dealType }: View) {
  if (dealType !== OrderDealType.Account) return {};
  const tip = buyer ? REVIEW_SCREENSHOTS : '等待买家查看截图及账号安全信息，确认是否购买。';
  return { msg: '账号截图完成', tip };
}

/** What each status changes in the plain header, which has the status's word, the success picture and no hint. */
const HEADERS: Record<number, (view: View) => Partial<DealStatusHeader>> = {
  [OrderStatus.Completed]: () => ({ tip: '感谢使用本平台，欢迎再次光临！' }),
  [OrderStatus.Paid]: (view) => ({ msg: '订单支付成功', tip: paidTip(view) }),
  [OrderStatus.Cancelled]: ({ remark }) => ({ iconName: DealStatusIcon.Cancelled, tip: remark }),
  [OrderStatus.Unpaid]: unpaid,
  [OrderStatus.Shipping]: (view) => ({ msg: '卖家正在发货', tip: shippingTip(view) }),
  [OrderStatus.Shipped]: (view) => ({ msg: '卖家发货完成', tip: shippedTip(view) }),
  [OrderStatus.PurchaseConfirmed]: ({ dealType }) => ({
    msg: '买家确认购买',
    tip: dealType === OrderDealType.Account ? '请您协助客服完成账号换绑、改密、过户等操作。' : '',
  }),
  [OrderStatus.ScreenshotsTaken]: screenshotsTaken,
  [OrderStatus.PreparingShipment]: () => ({ tip: '卖家已经打开订单准备发货！' }),
  [OrderStatus.CancelRequested]: ({ remark }) => ({ msg: '申请取消订单', tip: remark }),
  [OrderStatus.ServiceIntervening]: ({ remark }) => ({ tip: remark }),
  [OrderStatus.PartlyCompleted]: () => ({
    msg: '部分交易完成',
    tip: '买卖双方通过协商，一致同意部分交易完成。',
  }),
  [OrderStatus.Verified]: ({ buyer }) => ({ tip: buyer ? REVIEW_SCREENSHOTS : '' }),
  [OrderStatus.AwaitingStock]: ({ buyer }) => ({
    iconName: DealStatusIcon.Waiting,
    tip: buyer ? '您已支付成功，商品正在等待出库！' : '',
  }),
};

export function getDealStatus(order?: OrderFacts | null): DealStatusHeader {
  const plain = { msg: '', iconName: DealStatusIcon.Success, tip: '' };
  if (typeof order?.Status !== 'number') return plain;
  const view: View = {
    buyer: order.CurrentRole === CurrentRole.Buyer,
    seller: order.CurrentRole === CurrentRole.Seller,
    dealType: Number(order.DealType),
    trusteeship: Boolean(order.IsTrusteeship),
    remark: order.StatusRemark ?? '',
  };
  return { ...plain, msg: getOrderStr(order.Status), ...HEADERS[order.Status]?.(view) };
}
