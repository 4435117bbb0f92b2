/*
 * Answers true for the one known referral code, and refuses any other number.
 */
import { referralApi } from '#/core/api/tg/referral';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { REFERRAL_CODE } from '#/sandbox/world/logins';

export const referral = serve(referralApi, {
  exists: ({ number }) => number === REFERRAL_CODE || refuse('推荐码不存在'),
});
