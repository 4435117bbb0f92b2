import { evaluationsApi } from '#/core/api/order/evaluations';
import { call } from '#/core/request/call';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { listenTo } from '#/testing/events';
import { sandbox } from '#/testing/sandbox';

const OrderId = ORDERS.completed;

test.each([
  ['an accepted', 'buyer', {}, [{ orderId: OrderId }]],
  ['an unanswered', 'buyer', { drop: true }, [{ orderId: OrderId }]],
  ['a refused', 'buyer', { code: 1, message: '系统繁忙' }, [{}]],
  ["a visitor's", undefined, {}, []],
])('%s change of an order tells the screens what they need', async (_, account, reply, news) => {
  if (account) await sandbox.signIn(account);
  sandbox.override(evaluationsApi.submit, reply);
  const changes = listenTo('orderChanged');
  await call(evaluationsApi.submit, [{ OrderId, StarsCount: 5, Remark: '', Type: '1' }]);
  expect(changes.mock.calls).toEqual(news.map((each) => [each]));
});
