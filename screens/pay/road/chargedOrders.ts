/**
 * The pay orders that may be paid: a card or the user's own funds have been charged, and no one has turned that down.
 * A page that could charge such an order again leads to the result page instead, which asks the service.
 */
export const chargedOrders = new Set<string>();
