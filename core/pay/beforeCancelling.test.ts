import { mayCancel } from '#/core/pay/beforeCancelling';
import { recordPayment } from '#/core/pay/paymentRecords';
import { sandbox } from '#/testing/sandbox';

test.each([
  ['before the question is mentioned in it', true, [true]],
  ['while the question is open stops the cancellation', false, [false]],
] as const)('a provider that is opened %s', async (_, isOpenBefore, warned) => {
  await sandbox.signIn('buyer');
  const staged = await sandbox.act('stage-payment', { account: 'buyer', amount: '100' });
  const { payOrderId, orderId } = staged as { payOrderId: string; orderId: string };
  const openProvider = () => recordPayment(payOrderId, { businessId: orderId, providers: ['first'] });
  if (isOpenBefore) openProvider();

  const ask = jest.fn(async (_mayBePaid: boolean) => {
    openProvider();
    return true;
  });
  expect(await mayCancel([orderId], () => true, ask)).toBe(isOpenBefore);
  expect(ask.mock.calls).toEqual([warned]);
});
