/*
 * Answers signed-in users with a fixed `unpaidMinutes` of 15.
 */
import { orderConfigsApi } from '#/core/api/order/orderConfigs';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const orderConfigs = serve(orderConfigsApi, { unpaidMinutes: signedIn(() => 15) });
