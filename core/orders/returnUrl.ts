import { AppScheme } from '#/core/constants/build';

/** Leads back to an order's detail after a payment. The service fills in the order's id. */
export const ORDER_RETURN_URL = `${AppScheme}://BuyerOrderDetial?orderId={OrderId}`;

/** Leads to the buyer's requests for a lower price. */
export const BIDS_RETURN_URL = `${AppScheme}://BuyerPriceReductionContainer`;
