/** The areas that list what a user has traded and offers, with the same tabs and search above. They share one chunk. */
export * as orders from '#/screens/orders/entry';
export * as sellerGoods from '#/screens/seller-goods/entry';
