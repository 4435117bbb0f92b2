/*
 * Cancels orders or brings in customer service, and supplies the reason lists for both. `reasonIn`
 * turns a chosen id into text, which goes along with the change to the order. When a buyer cancels
 * a paid order of certain deal types, only a request is filed; the seller then agrees to it with a
 * captcha or calls service. The handlers check the order's status before they change it, and
 * answer true when the change returns no refusal.
 */
import {
  CancelCardStage,
  type CancelReasonGroup,
  cancellationApi,
  type ReasonedRequest,
  ReasonKind,
} from '#/core/api/order/cancellation';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { withOrder } from '#/sandbox/services/order/withOrder';
import type { Order } from '#/sandbox/world/orders/record';
import { SHIPPABLE, wrongState } from '#/sandbox/world/orders/stages';

/**
 * Ids count up from `firstId`: four names starting at 101 get 101 to 104.
 */
const group = (GroupName: string, firstId: number, names: string[]): CancelReasonGroup => ({
  GroupName,
  Items: names.map((SelectedName, index) => ({ SelectedId: firstId + index, SelectedName })),
});

/**
 * Ids must differ between the groups of one list, because `reasonIn` searches them all and takes
 * the first match. A group can grow to 100 names before it runs into the next hundred.
 */
const CANCEL_REASONS = [
  group('买家', 101, ['不想要了', '拍错了区服', '收货信息填写有误', '其他原因']),
  group('卖家', 201, ['卖家缺货', '联系不上卖家', '商品与描述不符', '其他原因']),
];
const INTERVENTION_REASONS = [group('卖家', 301, ['没有收到货', '收到的数量与订单不符', '其他问题'])];

/** Once paid, these orders are cancelled only with the seller's consent. */
const NEED_CONSENT = [OrderDealType.SellerDirect, OrderDealType.SellerDirectWithProof];

/**
 * Text typed by the user replaces the name of the chosen reason, and empty text falls back to that
 * name. An unknown id gives undefined even when text was sent.
 */
function reasonIn(groups: CancelReasonGroup[], { SelectItem, Content }: ReasonedRequest) {
  const chosen = groups
    .flatMap(({ Items = [] }) => Items)
    .find(({ SelectedId }) => SelectedId === SelectItem);
  return chosen && (Content || chosen.SelectedName);
}

/** A shipped order can no longer be cancelled, only received or disputed. */
const CANCELLABLE = [...SHIPPABLE, OrderStatus.Verified];

/**
 * Cancelling without a reason is open to unpaid orders, and to paid ones until the buyer has
 * completed the form.
 */
const mayBeRevoked = ({ status, shown }: Order) =>
  status === OrderStatus.Unpaid || (status === OrderStatus.Paid && !shown.BuyerCompletedForm);

const noReason = () => refuse('请选择原因');
const noRequest = () => refuse('取消申请不存在');

export const cancellation = serve(cancellationApi, {
  reasons: signedIn(({ ReasonType }) =>
    toNumber(ReasonType) === ReasonKind.Cancellation ? CANCEL_REASONS : INTERVENTION_REASONS,
  ),
  mayCancelAccount: signedIn(({ orderId }, context) =>
    withOrder(context, orderId, ({ status }) => status === OrderStatus.Verified, 'buyerId'),
  ),
  cancel: signedIn((request, { world, user }) =>
    withOrder({ world, user }, request.OrderId, (order) => {
      // A request without `SelectItem` is the short way to cancel. Once the order is paid, a buyer
      // must give a reason, and so must the other side unless the deal type is `Receiving`.
      if (!('SelectItem' in request)) {
        const isBuyer = order.buyerId === user.id;
        const needsReason = order.paidAt && (isBuyer || order.dealType !== OrderDealType.Receiving);
        if (needsReason) return noReason();
        if (!mayBeRevoked(order)) return wrongState();
        return world.orders.cancel(order, isBuyer ? '买家取消了订单' : '出货方取消了订单') ?? true;
      }
      const reason = reasonIn(CANCEL_REASONS, request);
      if (!reason) return noReason();
      if (!CANCELLABLE.includes(order.status)) return wrongState();
      // All three conditions must hold. A buyer's paid `SellerDirect` order goes to the seller as
      // a request; the same order is cancelled at once when it is unpaid or when the seller
      // cancels it.
      const asksSeller = order.buyerId === user.id && order.paidAt && NEED_CONSENT.includes(order.dealType);
      return (
        (asksSeller ? world.cancellations.request(order, reason) : world.orders.cancel(order, reason)) ?? true
      );
    }),
  ),
  buyerCallsService: signedIn((request, { world, user }) =>
    withOrder(
      { world, user },
      request.OrderId,
      (order) => {
        const reason = reasonIn(INTERVENTION_REASONS, request);
        if (!reason) return noReason();
        // The buyer can call service only while the order is shipped; the seller's way in,
        // `sellerCallsService`, needs a cancel request instead.
        if (order.status !== OrderStatus.Shipped) return wrongState();
        return world.orders.advance(order, OrderStatus.ServiceIntervening, reason) ?? true;
      },
      'buyerId',
    ),
  ),

  captcha: signedIn((_params, { world }) => world.imageCodes.issue()),
  cancelWithCaptcha: signedIn(({ OrderId, VerifyCode, VerifyCodeGuid }, { world, user }) =>
    withOrder(
      { world, user },
      OrderId,
      (order) => {
        // Comes before the captcha is spent, so an order in the wrong state does not cost the user
        // a code.
        if (!SHIPPABLE.includes(order.status)) return wrongState();
        const isRight = world.imageCodes.spend(VerifyCodeGuid, VerifyCode);
        // A wrong captcha is not a refusal: the falsy result itself is the answer, and the order
        // stays as it was.
        return isRight && (world.orders.cancel(order, '卖家取消了订单') ?? true);
      },
      'sellerId',
    ),
  ),
  agreeToCancel: signedIn(({ OrderId, MsgId, VerifyCode, VerifyCodeGuid }, { world, user }) =>
    withOrder(
      { world, user },
      OrderId,
      (order) => {
        const request = world.cancellations.find(order, MsgId);
        if (!request) return noRequest();
        if (order.status !== OrderStatus.CancelRequested) return wrongState();
        const isRight = world.imageCodes.spend(VerifyCodeGuid, VerifyCode);
        // Cancels with the reason stored in the request, so the order shows why the buyer asked.
        return isRight && (world.orders.cancel(order, request.reason) ?? true);
      },
      'sellerId',
    ),
  ),

  card: signedIn(({ OrderId, MsgId }, { world, user }) =>
    withOrder({ world, user }, OrderId, (order) => {
      const request = world.cancellations.find(order, MsgId);
      if (!request) return noRequest();
      return {
        ThirdType: CancelCardStage.AwaitingSeller,
        MsgContent: `取消原因：${request.reason}`,
        IsIntervention: order.shown.IsIntervention ?? false,
      };
    }),
  ),
  sellerCallsService: signedIn(({ OrderId }, { world, user }) =>
    withOrder(
      { world, user },
      OrderId,
      (order) => {
        if (order.status !== OrderStatus.CancelRequested) return wrongState();
        // Passes on the order's present remark, as the seller gives no reason of their own here.
        return world.orders.advance(order, OrderStatus.ServiceIntervening, order.remark) ?? true;
      },
      'sellerId',
    ),
  ),
});
