/*
 * Runs the merchant rules against a whole sandbox world, from requesting and paying for an
 * application through review to leaving. The shared helper takes the demo buyer to the point where
 * one of two payments has gone through, and hands the unpaid one to the test. The last test uses
 * the seeded merchants instead, and looks only at what a greeting adds to a new chat.
 */
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { MerchantCertStatus as Status } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { Refusal } from '#/sandbox/gateway/refusal';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { granted } from '#/sandbox/world/granted';
import { ACCOUNT_MERCHANT } from '#/sandbox/world/merchants/kinds';
import { stageOrder } from '#/sandbox/world/orders/staging';
import { createWorld } from '#/sandbox/world/world';

/**
 * Without ranges the amount due is the deposit alone. The helper cannot apply for a mall merchant
 * this way, as that kind is refused without a category.
 */
const APPLICATION = {
  contacts: '林晓宇',
  phoneNo: '13800000001',
  QQ: '10086',
  merchantType: MerchantType.Receiving,
  merchantName: '星河收货',
  description: '专业收货五年，秒付款。',
  logoImgUrl: '',
  ranges: [],
  IsWap: false,
  ReturnUrl: '',
};

function applyAsBuyer(merchantType: number) {
  const world = createWorld();
  const { users, merchants, payments } = world;
  const buyer = users.named('buyer');
  const payOrder = () => {
    const parameters = granted(merchants.requestApplication(buyer, { ...APPLICATION, merchantType }));
    return granted(payments.open(parameters, buyer.id));
  };
  // Both are requested before either is paid, because a request made after the first payment would
  // already be refused.
  const [first, second] = [payOrder(), payOrder()];
  expect(merchants.isMerchant(buyer.id)).toBe(false);
  expect(payments.settle(first, first.amount)).toBeUndefined();
  // The record exists only from settlement on, so it is looked up after the payment.
  return { ...world, buyer, second, merchant: granted(merchants.get(buyer, merchantType)) };
}

test('a paid deposit makes a merchant, once; a merchant who leaves gets it back and can apply again', () => {
  const { merchants, payments, funds, buyer, second, merchant, ...world } = applyAsBuyer(
    MerchantType.Receiving,
  );
  expect(payments.settle(second, second.amount)).toBeInstanceOf(Refusal);
  expect(merchants.isMerchant(buyer.id)).toBe(true);

  // In a receiving order the merchant is the buyer, so this order is the demo buyer's open
  // business and blocks the exit until it is completed.
  const order = stageOrder({ dealType: OrderDealType.Receiving, status: OrderStatus.Paid }, world);
  expect(merchants.applyToLeave(merchant)).toMatchObject({ code: 6002 });
  world.orders.complete(order);
  expect(merchants.applyToLeave(merchant)).toBeUndefined();

  const { balance } = funds.of(buyer.id);
  merchants.approve(merchant);
  expect(merchant.status).toBe(Status.Exited);
  // Compares with the kind's deposit because the record's own is zero after the refund.
  expect(funds.of(buyer.id).balance).toBe(balance + merchant.kind.deposit);
  // The payment refused above now goes through: its obstacle looks at the current record, which
  // has exited. Paying replaces that record, so the list below holds exactly one.
  expect(payments.settle(second, second.amount)).toBeUndefined();
  expect(merchants.of(buyer.id)).toMatchObject([{ status: Status.DepositPaid }]);
});

test('a user becomes a merchant of a reviewed kind only once approved', () => {
  const { merchants, buyer, merchant } = applyAsBuyer(ACCOUNT_MERCHANT);
  expect([merchant.status, merchants.isMerchant(buyer.id)]).toEqual([Status.Waiting, false]);
  merchants.approve(merchant);
  expect(merchants.isMerchant(buyer.id)).toBe(true);
  expect(merchants.reject(merchant, '')).toBeInstanceOf(Refusal);
});

test('only a recycle merchant sends a greeting in a new chat', () => {
  const { users, merchants, chats } = createWorld();
  const bodies = ['trader', 'merchant'].map((handle) => {
    const sellerId = users.named(handle).id;
    const parties = { buyerId: users.named('buyer').id, sellerId };
    const group = chats.open(ChatBusiness.PreSale, 'shop', ChatGroupType.BuyerSeller, parties);
    merchants.greet(group, sellerId);
    return group.messages.map(({ content }) => content);
  });
  expect(bodies).toEqual([[expect.stringContaining('马上为您估价')], []]);
});
