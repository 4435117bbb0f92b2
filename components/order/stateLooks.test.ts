import { OrderStatus } from '#/core/api/order/codes';
import { getOrderStr } from '#/core/orders/statusWords';
import { lookOfState } from './stateLooks';

test('every state of an order has a badge of its own, and an accepted bid is plain text', () => {
  const states = Object.values(OrderStatus).filter((status) => typeof status === 'number');
  expect(states.filter((status) => !lookOfState(getOrderStr(status)))).toEqual([]);
  expect(lookOfState('卖家同意')).toBeUndefined();
});
