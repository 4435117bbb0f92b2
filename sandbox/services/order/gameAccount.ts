/*
 * Handles the game account handed over through an order: the buyer extracts it, the seller reads
 * and edits the stored form, and the buyer can pay for a transfer. `withOrder` finds the order for
 * each handler and, where one side is concerned, is given that side's field name. The data lives
 * on the order itself, so what the seller writes with `modify` is what `extract` later reads. A
 * transfer changes the order only once its payment has gone through.
 */
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { OrderDealType } from '#/core/api/order/codes';
import {
  type AccountQuery,
  ADDITIONAL_ACCOUNTS,
  EXTRACTION_PURPOSE,
  gameAccountApi,
} from '#/core/api/order/gameAccount';
import { pictures } from '#/sandbox/art/pictures';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { type Query, toNumber } from '#/sandbox/gateway/params';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { fieldOf } from '#/sandbox/world/forms/forms';
import { deliveredAccountOf } from '#/sandbox/world/orders/deliveredAccount';
import { transferFee } from '#/sandbox/world/orders/extras';
import type { Order } from '#/sandbox/world/orders/record';
import { ENDED } from '#/sandbox/world/orders/stages';
import { toOrderRecord } from '#/sandbox/world/orders/wire';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

const { Account, Transfer } = FormObjectType;

/** Comes with every bought account, besides what its seller has filled in. */
const ENCLOSURES = [
  { FldName: '密保卡', FldType: FieldType.Picture, Value: pictures.item('safety card', 'ticket') },
  {
    FldName: ADDITIONAL_ACCOUNTS,
    FldType: FieldType.Text,
    Value: JSON.stringify([
      'xinghe_cangku',
      'xinghe_yaoshi',
      'xinghe_caiji',
      'xinghe_duanzao',
      'xinghe_baitan',
    ]),
  },
];

/**
 * An order without this form yields an empty list. The looked-up definition is spread first, so
 * the stored `FldId` and `FldValue` win over its own.
 */
const storedFields = ({ forms }: Order) =>
  (forms[Account] ?? []).map(({ FldId, FldValue = '' }) => ({ ...fieldOf(FldId), FldId, FldValue }));

/**
 * A nullish result means the check passed. Callers chain it with `??`, so anything else is sent
 * back in place of the account. `firstCharge` runs it for the buyer only.
 */
const checkIdentity = (world: World, user: User, { VerifyType, VerifyCode = '' }: Query<AccountQuery>) =>
  world.verification.check(user, toNumber(VerifyType), EXTRACTION_PURPOSE, VerifyCode);

/**
 * Returns a refusal, or undefined when a transfer may be bought. `transfer` runs it before asking
 * for payment and hands it over as the payment's `obstacle` too.
 */
function obstacleToTransfer({ dealType, paidAt, shown }: Order) {
  if (dealType !== OrderDealType.Account || !paidAt) return refuse('当前订单不支持过户');
  return shown.IsTransferAccount ? refuse('该订单已申请过户') : undefined;
}

export const gameAccount = serve(gameAccountApi, {
  extract: signedIn((query, { world, user }) =>
    withOrder(
      { world, user },
      query.OrderId,
      (order) => {
        // Follows the same flag that the order's wire form shows to this user, so the two cannot
        // disagree.
        if (!toOrderRecord(order, user.id, world.clock).IsAllowSubmit)
          return refuse('当前订单还不能提取账号');
        // Blank fields are dropped for the buyer here, while `storedValues` keeps them for the
        // seller.
        const filled = storedFields(order)
          .filter(({ FldValue }) => FldValue)
          .map(({ FldName, FldType, FldValue }) => ({ FldName, FldType, Value: FldValue }));
        return checkIdentity(world, user, query) ?? [...filled, ...ENCLOSURES];
      },
      'buyerId',
    ),
  ),
  firstCharge: signedIn((query, { world, user }) =>
    withOrder(
      { world, user },
      query.OrderId,
      (order) =>
        (order.buyerId === user.id ? checkIdentity(world, user, query) : undefined) ??
        deliveredAccountOf(order),
    ),
  ),

  storedValues: signedIn(({ OrderId }, context) =>
    withOrder(
      context,
      OrderId,
      (order) =>
        storedFields(order).map(({ FldId, FldName, FldValue }) => ({ FldId, FldName, FVValue: FldValue })),
      'sellerId',
    ),
  ),
  modify: signedIn(({ ObjectId, Data }, context) =>
    withOrder(
      context,
      ObjectId,
      (order) => {
        if (ENDED.includes(order.status)) return refuse('订单已结束，不能修改表单');
        // Replaces the whole form without merging: a field left out of `Data` is gone afterwards.
        order.forms[Account] = Data;
        return true;
      },
      'sellerId',
    ),
  ),

  transferFee: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, ({ price }) => ({ Value: transferFee(price) })),
  ),
  transfer: signedIn(({ ObjectId, Data, ReturnUrl }, { world, user }) =>
    withOrder(
      { world, user },
      ObjectId,
      (order) =>
        obstacleToTransfer(order) ?? {
          KeyValues: world.payments.request({
            payerId: user.id,
            amount: transferFee(order.price),
            purpose: '账号过户',
            businessId: order.id,
            returnUrl: ReturnUrl,
            // Passed as a function, so it judges the order as it stands when called, not as it was
            // when payment was requested.
            obstacle: () => obstacleToTransfer(order),
            onPaid() {
              // The form is stored on payment, so an unpaid request leaves the order untouched.
              // The flag set next is what makes `obstacleToTransfer` refuse a second transfer.
              order.forms[Transfer] = Data;
              order.shown.IsTransferAccount = true;
              world.orders.announce(order, '买家已追加过户');
            },
          }),
        },
      'buyerId',
    ),
  ),
});
