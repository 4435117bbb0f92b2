import { screen } from '@testing-library/react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { OrderDealType, OrderStatus, PriceReductionStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { refundsApi } from '#/core/api/order/refunds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { completedOrder } from '#/testing/completedOrder';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';

const open = () =>
  renderApp({ account: 'buyer', route: 'ReducePriceRefund', params: { orderID: ORDERS.refunded } });

test.each([
  [OrderDealType.Account, { Price: 120 }, '88.00'],
  [OrderDealType.SellerDelivery, { Price: 19.999, TotalPrice: 7 }, '20.00'],
  [OrderDealType.SellerDelivery, { Price: 0, TotalPrice: 7 }, '7.00'],
])('the total of deal type %d with %j is %s', async (dealType, amounts, total) => {
  sandbox.override(ordersApi.detail, {
    data: completedOrder(dealType, 'buyer', OrderStatus.Cancelled, amounts),
  });
  await open();
  expect(screen.getByText(`合计：¥${total}`)).toBeOnTheScreen();
});

test('every refund has its card, even if the order itself has none', async () => {
  sandbox.override(gameInfoApi.rows, { code: 1, message: '系统繁忙' });
  sandbox.override(refundsApi.ofOrder, {
    data: { Records: [{ RefundMoneyCount: 12.5 }, { RefundMoneyCount: 3 }], RefundReason: '卖家缺货' },
  });
  await open();
  expect(screen.getByText('¥ 12.50')).toBeOnTheScreen();
  expect(screen.getAllByText('卖家缺货')).toHaveLength(2);
  expect(screen.queryByText(/合计/)).toBeNull();
});

test('an order that failed to load can be asked for again, also when it has no refunds', async () => {
  sandbox.override(ordersApi.detail, { code: 1, message: '系统繁忙', times: 1 });
  sandbox.override(refundsApi.ofOrder, { data: { Records: [] } });
  await open();
  await press('重新加载');
  expect(screen.getByText(/^合计/)).toBeOnTheScreen();
});

test('a price reduction has its own texts, and opens no detail', async () => {
  const { orderId: orderID, id: ID } = BIDS.failed;
  const params = { orderID, isPriceReduction: true, ID, Status: PriceReductionStatus.Failed };
  await renderApp({ account: 'buyer', route: 'ReducePriceRefund', params });
  for (const text of ['降价失败', '共1件', '合计：¥75.00', '卖家未同意降价'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /共1件/ })).toBeNull();
});
