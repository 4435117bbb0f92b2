/**
 * The pay orders that a card may have paid: its charge has gone out, and no one has turned it down. A page that could
 * charge such an order again leads to the result page instead, which asks the service.
 */
export const chargedOrders = new Set<string>();
