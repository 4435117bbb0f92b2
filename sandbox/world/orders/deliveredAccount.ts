import { FormObjectType, SpecialAttribute } from '#/core/api/form/codes';
import { OrderStatus } from '#/core/api/order/codes';
import type { FirstChargeAccount } from '#/core/api/order/gameAccount';
import { FIRST_CHARGE_ACCOUNTS } from '#/sandbox/world/firstChargeAccounts';
import { formOf } from '#/sandbox/world/forms/forms';
import type { Order } from '#/sandbox/world/orders/record';

/** The account that the seeded first charges delivered. */
const SEEDED: FirstChargeAccount = {
  GameAccount: FIRST_CHARGE_ACCOUNTS.renewable,
  PassWord: 'Xy#2025chun',
  RoleName: '星原旅人',
};

const DELIVERED = [OrderStatus.Shipped, OrderStatus.Completed, OrderStatus.PartlyCompleted];

/** The game account of a first charge; null until its seller has delivered. */
export const deliveredAccountOf = ({ deliveredAccount, status }: Order) =>
  deliveredAccount ?? (DELIVERED.includes(status) ? SEEDED : null);

/** Stores the delivered account. It also goes into the order's account form, where a renewal looks for it. */
export function recordDelivery(order: Order, account: FirstChargeAccount) {
  const field = formOf(FormObjectType.Account).find(
    (each) => each.SpecialAttribute === SpecialAttribute.GameAccount,
  );
  order.deliveredAccount = account;
  order.forms[FormObjectType.Account] = [{ FldId: field?.FldGuid, FldValue: account.GameAccount }];
}
