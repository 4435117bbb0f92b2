import { payResultApi } from '#/core/api/newpay/payResult';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { type OrderInfoLite, ordersApi } from '#/core/api/order/orders';
import { closeScreen, isScreenInFront, returnTo } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasNoAnswer } from '#/core/request/outcome';
import { isFilled } from '#/core/validation/emptiness';
import { openPaidOrderChat } from './openPaidOrderChat';
import type { PayRoute } from './payFlow';

/** The trades that go on in the order chat once they are paid. */
const CHAT_DEAL_TYPES = [
  OrderDealType.ServiceDelivery,
  OrderDealType.SellerDelivery,
  OrderDealType.Account,
  OrderDealType.SellerDirect,
  OrderDealType.SellerDirectWithProof,
];

/** The cashier or the result page. */
interface ReturnHost {
  route: PayRoute;
  isMounted(): boolean;
  /** Opens the return URL, at once or after a countdown. */
  leaveThrough(address: string): void;
  /** Options for the requests, from a host that retries by itself. */
  options?: CallOptions;
}

const goesOnInChat = (order: OrderInfoLite | null) =>
  Number(order?.OrderStatus) !== OrderStatus.AwaitingReview &&
  CHAT_DEAL_TYPES.includes(Number(order?.OrderDealType));

async function getPayReturnUrl({ route, isMounted, leaveThrough, options }: ReturnHost) {
  const query = { OrderId: route.params.orderId, IsWap: false };
  const address = await call(payResultApi.returnUrl, query, options);
  if (isMounted() && address.ok && isFilled(address.data)) leaveThrough(address.data);
  return address.ok;
}

/**
 * Call once a payment is known to be paid. Opens what follows it: the order's chat, or the return URL. Returns false if
 * a request failed. The failure has then been shown, and the page stays open.
 */
export async function getReturnInfo(businessOrderId: string, host: ReturnHost) {
  // Diamonds and deposits have no order, so a refusal is no failure here.
  const order = await call(
    ordersApi.infoLite,
    { OrderId: businessOrderId },
    { ...host.options, quiet: true },
  );
  if (!host.isMounted() || hasNoAnswer(order)) return false;

  if (!order.ok || !goesOnInChat(order.data)) return getPayReturnUrl(host);
  const { key } = host.route;
  if (isScreenInFront(key)) {
    if (returnTo('OrderServiceChatDetail', (chat) => chat.orderId === businessOrderId)) return true;
    const isInFront = () => host.isMounted() && isScreenInFront(key);
    const hasAnswered = await openPaidOrderChat(businessOrderId, key, isInFront);
    if (isScreenInFront(key)) return hasAnswered;
  }
  // Close only the host: the user has opened another screen above it, perhaps that very chat.
  closeScreen(key);
  return true;
}
