/** One chunk for the areas that make, list and show orders, and for the seller's goods. */
export * as orderConfirm from '#/screens/order-confirm/entry';
export * as orderDetail from '#/screens/order-detail/entry';
export * as orders from '#/screens/orders/entry';
export * as sellerGoods from '#/screens/seller-goods/entry';
