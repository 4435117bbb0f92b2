export const STORE_BUILDS = ['current', 'optional', 'forced', 'too-old'] as const;

/** What the platform's operators have switched on. Acts change it in place. */
export const createStorefront = () => ({
  /** Off in the seed, where it would cover Home in every test. `npm start` turns it on. */
  hasPopUpAdvert: false,
  isGray: false,
  /** The number of red packets in the registration campaign; 0 closes it. */
  campaignPackets: 3,
  storeBuild: 'current' as (typeof STORE_BUILDS)[number],
});
