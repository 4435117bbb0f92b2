import type { Act } from '#/sandbox/acts/act';
import { buyerActs } from '#/sandbox/acts/buyers';
import { captchaActs } from '#/sandbox/acts/captchas';
import { chatActs } from '#/sandbox/acts/chats';
import { checkoutActs } from '#/sandbox/acts/checkout';
import { clockActs } from '#/sandbox/acts/clock';
import { connectionActs } from '#/sandbox/acts/connections';
import { fundActs } from '#/sandbox/acts/funds';
import { goodsActs } from '#/sandbox/acts/goods';
import { orderActs } from '#/sandbox/acts/orders';
import { sessionActs } from '#/sandbox/acts/sessions';
import { storefrontActs } from '#/sandbox/acts/storefront';

/**
 * Every file of acts, in the order in which the desk shows them.
 * Each has one import above and one line below.
 */
export const acts: Act[][] = [
  // What moves a trade goes above the clock.
  orderActs,
  chatActs,
  goodsActs,
  buyerActs,
  fundActs,
  checkoutActs,
  clockActs,
  storefrontActs,
  sessionActs,
  connectionActs,
  captchaActs,
];
