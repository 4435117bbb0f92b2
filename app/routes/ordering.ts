/** The areas that make, list and show orders, and the goods that await theirs. They share one chunk. */
export * as orderConfirm from '#/screens/order-confirm/entry';
export * as orderDetail from '#/screens/order-detail/entry';
export * as orders from '#/screens/orders/entry';
export * as sellerGoods from '#/screens/seller-goods/entry';
