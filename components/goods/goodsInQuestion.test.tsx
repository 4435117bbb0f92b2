import { fireEvent, screen, within } from '@testing-library/react-native';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { BIDS } from '#/sandbox/world/orders/bidSeeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { renderApp } from '#/testing/renderApp';
import { settle } from '#/testing/time';

const BID = `bid-${BIDS.account.id}`;
const ACCOUNT = `goods-${GOODS.account}`;
const ORDER = `order-${ORDERS.shipped}`;

test.each([
  ['同意降价', 'seller', 'SellerPriceReductionContainer', BID, /^【110级剑客】.*¥1280\.00出价：¥1100\.00$/],
  ['下架', 'seller', 'GoodsPublishListController', ACCOUNT, /^【110级剑客】.*¥1280\.00$/],
  ['确认收货', 'buyer', 'GoodsBuyListController', ORDER, /流光壁垒.*¥88\.00$/],
] as const)(
  '"%s" in a list asks about the goods and the price of its row',
  async (label, account, route, row, named) => {
    await renderApp({ account, route, params: {} });
    fireEvent.press(within(screen.getByTestId(row)).getByRole('button', { name: label }));
    await settle();
    expect(screen.getByTestId('in-question')).toHaveTextContent(named);
  },
);
