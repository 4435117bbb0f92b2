import { ordersApi } from '#/core/api/order/orders';
import { sandbox } from '#/testing/sandbox';
import { findUnpaidOrder } from './unpaidOrder';

test('in the first hours of a year, an unpaid order is looked for among those of the new one', async () => {
  jest.useFakeTimers({ now: new Date('2025-12-31T16:00:00Z') });
  await sandbox.signIn('buyer');
  // The phone is in London, unlike whatever runs the tests.
  jest.spyOn(Date.prototype, 'getFullYear').mockReturnValue(2025);
  await findUnpaidOrder('ZH1');
  expect(sandbox.calls(ordersApi.list)).toMatchObject([{ query: { QueryYear: '2026' } }]);
});
