/*
 * Builds the subjects in order of dependency, runs the seeds that stand apart from them, and
 * returns everything as one object. Subjects that others take as arguments are created first as
 * constants, so that the dependants and the returned object hold the same instance. Most others
 * are created directly in the returned object. Several modules look up demo accounts while they
 * are being created, so the order of the lines matters.
 */
import { createAppeals } from '#/sandbox/world/appeals';
import { createBrowseHistories } from '#/sandbox/world/browseHistories';
import { createCaptchas } from '#/sandbox/world/captchas';
import { createIm } from '#/sandbox/world/chats/im';
import { createClock } from '#/sandbox/world/clock';
import { createCollections } from '#/sandbox/world/collections';
import { createConnections } from '#/sandbox/world/connections';
import { createFaceAppeals } from '#/sandbox/world/faceAppeals';
import { createFaceChecks } from '#/sandbox/world/faceChecks';
import { createFlowPackets } from '#/sandbox/world/flowPackets';
import { createCheckout } from '#/sandbox/world/funds/checkout';
import { createQuickPay } from '#/sandbox/world/funds/quickPay';
import { createGameSearches } from '#/sandbox/world/gameSearches';
import { createGiftCodes } from '#/sandbox/world/giftCodes';
import { createListLock } from '#/sandbox/world/goods/listLock';
import { createReceiveConfigs } from '#/sandbox/world/goods/receiveConfigs';
import { createTopCards } from '#/sandbox/world/goods/topCards';
import { seedConsultations } from '#/sandbox/world/helpdesk/consultations';
import { createHelpdesk } from '#/sandbox/world/helpdesk/helpdesk';
import { seedHelpdesk } from '#/sandbox/world/helpdesk/seeds';
import { createIds } from '#/sandbox/world/ids';
import { createImageCodes } from '#/sandbox/world/imageCodes';
import { createInbox } from '#/sandbox/world/inbox';
import { createLogins } from '#/sandbox/world/logins';
import { createMarket } from '#/sandbox/world/market';
import { createMerchantCategories } from '#/sandbox/world/merchants/categories';
import { seedCategories } from '#/sandbox/world/merchants/categorySeeds';
import { createMerchants } from '#/sandbox/world/merchants/merchants';
import { seedMerchants } from '#/sandbox/world/merchants/seeds';
import { createPresents } from '#/sandbox/world/presents';
import { createPresets } from '#/sandbox/world/presets';
import { createPrizes } from '#/sandbox/world/prizes';
import { createPublications } from '#/sandbox/world/publishing/publications';
import { createScreenshotPermits } from '#/sandbox/world/publishing/screenshotPermits';
import { createPush } from '#/sandbox/world/push';
import { createRealNames } from '#/sandbox/world/realNames';
import { createReceiveRoles } from '#/sandbox/world/receiveRoles';
import { createRecyclers } from '#/sandbox/world/recyclers';
import { createRedPackets } from '#/sandbox/world/redPackets';
import { createRewards } from '#/sandbox/world/rewards';
import { createSellers } from '#/sandbox/world/sellers';
import { createSessions } from '#/sandbox/world/sessions';
import { createSiteMessages } from '#/sandbox/world/siteMessages';
import { createStepProofs } from '#/sandbox/world/stepProofs';
import { createStorefront } from '#/sandbox/world/storefront';
import { createSubscriptions } from '#/sandbox/world/subscriptions';
import { createThirdParties } from '#/sandbox/world/thirdParties';
import { createTips } from '#/sandbox/world/tips';
import { createUploads } from '#/sandbox/world/uploads';
import { createUsers } from '#/sandbox/world/users';
import { createVerification } from '#/sandbox/world/verification';
import { createWithdrawCards } from '#/sandbox/world/withdrawCards';

/**
 * Creates the one state that all services share, with its seeds. Each subject is a module of its own. A subject gets
 * the others that it needs as arguments, and never imports this file.
 */
export function createWorld() {
  // Time limits are set in one module and compared in another call much later, so they all have to
  // be measured on this one clock.
  const clock = createClock();
  // Modules draw numbers under a key of their own, such as 'user' or 'withdrawCard', from this one
  // source.
  const ids = createIds();
  // Push, the helpdesk and `im` all get this instance.
  const connections = createConnections();
  const push = createPush(connections);
  // Adds the demo accounts at once. It has to run before any module that calls `users.named`
  // during its creation, because that throws for an unknown handle.
  const users = createUsers(clock, ids);
  // Its members are used in two ways: some, such as `payments` and `goods`, are passed on to other
  // subjects, and all of them are spread into the returned object.
  const market = createMarket(clock, ids, users, push);
  const redPackets = createRedPackets(clock, ids, users);
  // `tips` takes points from this instance, so the balance that it charges is the one found under
  // `rewards` in the world.
  const rewards = createRewards(clock);
  const sessions = createSessions();
  // Verification spends codes from this inbox, so a code has to be delivered to this same instance
  // to be accepted.
  const inbox = createInbox(clock, ids);
  // Looks up the buyer and the merchant straight away to give them the pay password as their
  // default way.
  const verification = createVerification(users, inbox);
  // Gets the same payments as the subscriptions, flow packets, publications and merchant
  // categories below. `quickPay` is then built on this checkout.
  const checkout = createCheckout(ids, market.payments, verification);
  const helpdesk = createHelpdesk(clock, ids, connections, push);
  // The two seeding calls work through the helpdesk they are given, and nothing they return is
  // used. They need the users as well, so they can't move above either.
  seedHelpdesk(helpdesk, clock, users);
  seedConsultations(helpdesk, clock, users);
  // `stepProofs` asks this instance whether a face check proves a user, so the checks it accepts
  // must be recorded here. `faceAppeals` gets it too.
  const faceChecks = createFaceChecks();
  const uploads = createUploads(clock, ids);
  // Seeds cards for the buyer, seller, merchant and barred accounts during creation. Publications
  // get the same instance.
  const withdrawCards = createWithdrawCards(clock, ids, users);
  const presets = createPresets(ids, users);
  // Takes the whole market, not single members of it.
  const merchants = createMerchants(clock, ids, market);
  // Merchants are seeded before their categories, and both before `createRecyclers` receives them
  // in the returned object.
  seedMerchants(merchants, users);
  seedCategories(merchants, users, ids);

  // An entry here can't refer to a sibling, so a subject that another one needs must become a
  // constant above. The order counts around `...market`: a market member replaces an earlier entry
  // of the same name, and a later entry replaces a market member.
  return {
    // One line for each subject.
    clock,
    ids,
    connections,
    push,
    users,
    storefront: createStorefront(),
    redPackets,
    giftCodes: createGiftCodes(clock, users, redPackets),
    prizes: createPrizes(clock, users),
    presents: createPresents(clock, users),
    rewards,
    tips: createTips(rewards),
    topCards: createTopCards(clock, rewards),
    receiveRoles: createReceiveRoles(),
    siteMessages: createSiteMessages(clock, ids),
    merchants,
    merchantCategories: createMerchantCategories(ids, market.funds, market.payments),
    recyclers: createRecyclers(users, merchants, market.chats),
    sellers: createSellers(),
    presets,
    gameSearches: createGameSearches(),
    listLock: createListLock(),
    withdrawCards,
    ...market,
    receiveConfigs: createReceiveConfigs(market.offers, users),
    subscriptions: createSubscriptions(clock, ids, market.payments),
    flowPackets: createFlowPackets(clock, ids, users, market.payments),
    publications: createPublications(market.goods, market.payments, withdrawCards, presets),
    screenshotPermits: createScreenshotPermits(ids, inbox),
    browseHistories: createBrowseHistories(users, market.goods),
    collections: createCollections(users, market.goods),
    im: createIm(market.chats, connections),
    helpdesk,
    sessions,
    inbox,
    verification,
    stepProofs: createStepProofs(clock, ids, faceChecks),
    checkout,
    quickPay: createQuickPay(ids, users, checkout),
    captchas: createCaptchas(ids),
    imageCodes: createImageCodes(ids),
    logins: createLogins(ids),
    thirdParties: createThirdParties(users),
    faceChecks,
    realNames: createRealNames(ids, users),
    appeals: createAppeals(clock, users),
    faceAppeals: createFaceAppeals(ids, users, faceChecks),
    uploads,
  };
}

/**
 * Derived from the returned object, so a new subject appears in the type without a second
 * declaration.
 */
export type World = ReturnType<typeof createWorld>;
