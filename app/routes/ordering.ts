/** The areas in which a buyer orders something and is billed for it (`useBilling`). They share one chunk. */
export * as orderConfirm from '#/screens/order-confirm/entry';
export * as orderDetail from '#/screens/order-detail/entry';
