/*
 * Decides which buttons the bar above an order's chat offers, and in what order. Each helper
 * returns pairs of a button and its condition; barButtons joins them, drops those whose condition
 * does not hold and keeps the rest in sequence. Everything is computed from the facts passed in,
 * with no state held here.
 */
import { CurrentRole, OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { type OrderRecord, SellerScreenshots } from '#/core/api/order/orders';
import type { OrderChatAction } from '#/core/orders/orderChatAction';
import { allowsAfterSale, hasAfterSaleCase, PAST_UPLOADING, SHIPPABLE } from '#/core/orders/stages';

export type BarButton =
  OrderChatAction | '提醒发货' | '确认收货' | '申请售后' | '查看售后' | '提取账号' | '订单详情' | '立即支付';

export interface BarFacts {
  dealType: Deal;
  roleType: CurrentRole;
  order: OrderRecord | undefined;
  /** Whether customer service has screenshots for the buyer; `undefined` until that is known. */
  hasScreenshots: boolean | undefined;
}

const DIRECT = [Deal.SellerDirect, Deal.SellerDirectWithProof];
/**
 * The deal types in which a buyer can remind the seller to ship, and in which either side can
 * reach after-sale.
 */
const BY_SELLER = [Deal.SellerDelivery, Deal.Account, ...DIRECT];

/**
 * The condition may be undefined because it can come straight from an optional order field or from
 * hasScreenshots; that counts as not offered.
 */
type Offers = [button: BarButton, isOffered: boolean | undefined][];

/**
 * Uploading has two separate grounds: a direct deal that is ready to ship, or an account deal
 * whose order permits it and has not moved past uploading. Deal type 3 with permission 1 therefore
 * shows "上传截图" in status 2 but not in 27.
 */
function sellerOffers(deal: Deal, { Status: status, AllowSellerUploadScreenshot: may }: OrderRecord): Offers {
  const mustShip = DIRECT.includes(deal) && SHIPPABLE.includes(status);
  const isAccount = deal === Deal.Account;
  const mayUpload = isAccount && may === SellerScreenshots.MayUpload && !PAST_UPLOADING.includes(status);
  return [
    ['上传截图', mustShip || mayUpload],
    ['查看截图', isAccount && may === SellerScreenshots.MayView],
    ['发货完成', mustShip],
  ];
}

/**
 * Where the order allows screenshots, a verified account deal has three outcomes: while
 * hasScreenshots is undefined neither confirming button shows, true gives "看图确认" and false gives
 * "确认购买". Testing for false explicitly keeps the unknown state from offering a purchase without
 * the pictures.
 */
function buyerOffers(deal: Deal, order: OrderRecord, hasScreenshots: boolean | undefined): Offers {
  const status = order.Status;
  const isAccount = deal === Deal.Account;
  const isVerified = isAccount && status === Status.Verified;
  const isDelivered = status === Status.Shipped || status === Status.ServiceIntervening;
  return [
    ['提醒发货', status === Status.Paid && BY_SELLER.includes(deal)],
    ['申请客服介入', deal === Deal.SellerDirectWithProof && status === Status.Shipped],
    ['确认收货', isDelivered && (deal === Deal.SellerDelivery || deal === Deal.SellerDirectWithProof)],
    ['取消购买', isVerified],
    ['看图确认', isAccount && order.IsAllowScreenShot && hasScreenshots],
    ['确认购买', isVerified && (!order.IsAllowScreenShot || hasScreenshots === false)],
  ];
}

/**
 * Puts the buttons of the viewer's side first. The after-sale pair shares one place: an existing
 * case changes the label, while allowsAfterSale and the deal type decide whether it shows at all.
 */
function orderOffers(order: OrderRecord, { dealType, roleType, hasScreenshots }: BarFacts): Offers {
  const isBuyer = roleType === CurrentRole.Buyer;
  return [
    ...(isBuyer ? buyerOffers(dealType, order, hasScreenshots) : sellerOffers(dealType, order)),
    [
      hasAfterSaleCase(order) ? '查看售后' : '申请售后',
      allowsAfterSale(order) && BY_SELLER.includes(dealType),
    ],
    ['提取账号', isBuyer && dealType === Deal.Account && order.IsAllowSubmit],
  ];
}

/**
 * Whether the button that confirms a purchase is still missing. Keep its place free, or it would appear where "取消购买"
 * was.
 */
export const awaitsButton = (buttons: BarButton[]) =>
  buttons.includes('取消购买') && !buttons.includes('看图确认') && !buttons.includes('确认购买');

/** The buttons above an order's chat, from left to right. */
export function barButtons(facts: BarFacts): BarButton[] {
  // Without an order only "订单详情" remains, since every other condition needs the order's data.
  const { order, roleType } = facts;
  const offers: Offers = [
    ...(order ? orderOffers(order, facts) : []),
    ['订单详情', true],
    ['立即支付', order?.Status === Status.Unpaid && roleType !== CurrentRole.Seller],
  ];
  return offers.filter(([, isOffered]) => isOffered).map(([button]) => button);
}
