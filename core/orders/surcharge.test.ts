import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { completedOrder } from '#/testing/completedOrder';
import { surchargeNote } from './surcharge';

test.each([
  [Deal.Account, 'buyer', { ServiceFee: 41.6, BuyInsuranceType: 1 }, '另付交易安全险等服务费¥41.60'],
  [
    Deal.Account,
    'buyer',
    { ServiceFee: 6, BuyInsuranceType: -1, RedPacketMoney: 8.8 },
    '另付服务费¥6.00，红包抵扣¥8.80',
  ],
  [Deal.Receiving, 'buyer', { ServiceFee: 1 }, '另付手续费¥1.00'],
  [Deal.Account, 'buyer', { ServiceFee: 0, RedPacketMoney: 0 }, ''],
  // The fee is taken off what the seller gets.
  [Deal.Account, 'seller', { ServiceFee: 6, RedPacketMoney: 8.8 }, ''],
] as const)('deal type %p, %s, %j: "%s"', (deal, side, sums, note) => {
  expect(surchargeNote(completedOrder(deal, side, Status.Unpaid, sums))).toBe(note);
});
