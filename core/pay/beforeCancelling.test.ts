import { mayCancel } from '#/core/pay/beforeCancelling';
import { note } from '#/core/pay/ledger';
import { sandbox } from '#/testing/sandbox';

test.each([
  ['before the question is named in it', true, [true]],
  ['while the question stands stops the cancellation', false, [false]],
] as const)('a payer that is opened %s', async (_, isOpenBefore, warned) => {
  await sandbox.signIn('buyer');
  const staged = await sandbox.act('stage-payment', { account: 'buyer', amount: '100' });
  const { payOrderId, orderId } = staged as { payOrderId: string; orderId: string };
  const openPayer = () => note(payOrderId, { businessId: orderId, payers: ['first'] });
  if (isOpenBefore) openPayer();

  const ask = jest.fn(async (_mayBePaid: boolean) => {
    openPayer();
    return true;
  });
  expect(await mayCancel([orderId], () => true, ask)).toBe(isOpenBefore);
  expect(ask.mock.calls).toEqual([warned]);
});
