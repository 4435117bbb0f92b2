// A user's steps on an order confirmation, under a fake clock.
import { fireEvent, screen } from '@testing-library/react-native';
import { generalFormApi } from '#/core/api/form/generalForm';
import type { FieldSeed } from '#/sandbox/world/forms/fields';
import { granted } from '#/sandbox/world/granted';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';
import { sandbox } from '#/testing/sandbox';
import type { Target } from '#/testing/steering';
import { type Role, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';

/** Presses a control, and waits until it takes the next press. */
export async function press(role: Role, name: string | RegExp) {
  tap(role, name);
  await passTime(1000);
}

export const agree = () => press('checkbox', '同意用户服务协议');

/** Types into the fields with these labels, without leaving any of them. */
export function fill(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) fireEvent.changeText(screen.getByLabelText(label), text);
}

/** Focuses a field and leaves it. */
export async function leave(label: string) {
  fireEvent(screen.getByLabelText(label), 'focus');
  fireEvent(screen.getByLabelText(label), 'blur');
  await passTime(100);
}

/** Presses once, and again while each of these requests is on its way. */
export async function pressThroughout(pressAgain: () => Promise<void>, requests: Target[]) {
  const releases = requests.map(sandbox.hold);
  await pressAgain();
  for (const release of releases) {
    await pressAgain();
    release();
    await passTime(200);
  }
}

export const expectText = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();

/** The amount that the cashier will ask for the latest order. */
export const charged = () => sandbox.world.payments.all().at(-1)?.amount;

/** Answers every form with these fields, the contact form too. A field's name is its id. */
export const serveForm = (fields: FieldSeed[]) =>
  sandbox.override(generalFormApi.get, {
    data: fields.map((field) => ({ ...field, FldGuid: field.FldName })),
  });

/** An unpaid order, which `buyer` has made on another phone. */
export function orderElsewhere(goodsNumber: string, count = 1) {
  const { orders, goods, users } = sandbox.world;
  const listing = granted(goods.get(goodsNumber));
  return granted(
    orders.create({
      dealType: orderDealTypeOf(listing),
      buyerId: users.named('buyer').id,
      sellerId: listing.ownerId,
      lines: [{ listing, count, unitPrice: listing.price }],
    }),
  );
}
