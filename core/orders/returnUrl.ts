/** Leads back to an order's detail after a payment. The service fills in the order's id. */
export const ORDER_RETURN_URL = 'veltrade://BuyerOrderDetial?orderId={OrderId}';
