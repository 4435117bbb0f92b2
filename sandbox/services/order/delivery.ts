/*
 * Covers the seller's side of handing over an order, and what the buyer may read afterwards. The
 * seller can save proof pictures, report being in the game, and ship with or without account
 * details. All of this is kept on the order itself, where the reading handlers find it. Shipping
 * goes through `world.orders.ship`, whose refusal is passed on and whose empty result becomes
 * true.
 */
import { FormObjectType, SpecialAttribute } from '#/core/api/form/codes';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { ALREADY_IN_GAME, deliveryApi } from '#/core/api/order/delivery';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { FIRST_CHARGE_ACCOUNTS } from '#/sandbox/world/firstChargeAccounts';
import { fieldOf } from '#/sandbox/world/forms/forms';
import { recordDelivery } from '#/sandbox/world/orders/deliveredAccount';
import type { Order } from '#/sandbox/world/orders/record';
import { SHIPPABLE, wrongState } from '#/sandbox/world/orders/stages';

const RECEIPT_LINES = [
  '卡号 8820 3317 5046 1192\n密码 K7QF-2MXD-9RTA',
  '卡号 8820 3317 5046 1208\n密码 B4NH-6WZC-3PLE',
  '卡号 8820 3317 5046 1215\n密码 T9VJ-5GSY-8DUK',
];

/**
 * Finds the account by the special attribute of its form field, not by a fixed field id. Orders
 * without such an entry get the renewable first-charge account.
 */
const accountNameOf = ({ forms }: Order) =>
  forms[FormObjectType.Account]?.find(
    ({ FldId }) => fieldOf(FldId)?.SpecialAttribute === SpecialAttribute.GameAccount,
  )?.FldValue ?? FIRST_CHARGE_ACCOUNTS.renewable;

export const delivery = serve(deliveryApi, {
  pictures: signedIn(({ orderId }, context) => withOrder(context, orderId, (order) => order.proofs ?? [])),
  savePictures: signedIn(({ OrderId, FileInfos }, context) =>
    withOrder(
      context,
      OrderId,
      (order) => {
        // Pictures can be saved only while the order can still be shipped.
        if (!SHIPPABLE.includes(order.status)) return wrongState();
        // Replaces the whole list, so the client must send earlier pictures again to keep them.
        order.proofs = FileInfos.map(({ FileUrl }) => FileUrl);
        return true;
      },
      'sellerId',
    ),
  ),
  deliver: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => context.world.orders.ship(order) ?? true, 'sellerId'),
  ),
  merchantDeliver: signedIn(({ OrderId, GameAccount, PassWord, RoleName }, context) =>
    withOrder(
      context,
      OrderId,
      (order) => {
        const isFirstCharge = order.dealType === OrderDealType.FirstCharge;
        // Only first-charge orders need an account and a password. This is checked before
        // shipping, so an incomplete request leaves the order's status alone.
        if (isFirstCharge && !(GameAccount && PassWord)) return refuse('请填写游戏账号和密码');
        const refusal = context.world.orders.ship(order);
        // The account is recorded only after shipping succeeded; otherwise a refused order would
        // already carry delivery details.
        if (isFirstCharge && !refusal) recordDelivery(order, { GameAccount, PassWord, RoleName });
        return refusal ?? true;
      },
      'sellerId',
    ),
  ),

  hasLoginGame: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) =>
      order.isShipperInGame ? refuse('您已登录游戏', ALREADY_IN_GAME) : true,
    ),
  ),
  loginGame: signedIn(({ OrderId }, context) =>
    withOrder(
      context,
      OrderId,
      (order) => {
        // Login can be reported once, and only before payment. A second report is refused, so the
        // progress list gets a single entry.
        if (order.status !== OrderStatus.Unpaid || order.isShipperInGame) return wrongState();
        order.isShipperInGame = true;
        // New entries go to the front of the progress list.
        order.progress.unshift({ text: '出货方已登录游戏', at: context.world.clock.stamp() });
        return true;
      },
      'sellerId',
    ),
  ),

  receiptLines: signedIn(({ orderId }, context) =>
    withOrder(context, orderId, (order) => (order.shown.IsAutoSend ? RECEIPT_LINES : []), 'buyerId'),
  ),
  firstChargeAddress: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, (order) => ({ Addr: accountNameOf(order) }), 'buyerId'),
  ),
});
