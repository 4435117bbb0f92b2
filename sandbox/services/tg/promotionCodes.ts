/*
 * Tells whether a code equals the one promotion code, capitals included.
 */
import { promotionCodesApi } from '#/core/api/tg/promotionCodes';
import { serve } from '#/sandbox/gateway/handlers';

export const PROMOTION_CODE = 'VEL888';

export const promotionCodes = serve(promotionCodesApi, {
  isCode: ({ regCode }) => regCode === PROMOTION_CODE,
});
