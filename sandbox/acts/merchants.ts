/*
 * Plays the platform's decisions about merchants: applications, suspensions, warnings and
 * categories. `decided` builds the acts that need just a merchant, and `reasoned` those that also
 * take a text. Both are given a `fits` predicate that narrows the offered merchants to those the
 * decision makes sense for. Approvals and rejections go to the world's services, while a
 * suspension or a warning changes the merchant record directly.
 */
import { MerchantCertStatus as Status } from '#/core/api/merchant/certificate';
import { OpenStatus } from '#/core/api/merchant/merchantInfo';
import { act, type Field } from '#/sandbox/acts/act';
import { refuse } from '#/sandbox/gateway/refusal';
import { awaitsCategories, isHeld, type Merchant } from '#/sandbox/world/merchants/record';
import type { World } from '#/sandbox/world/world';

const group = 'Merchants';

/** A merchant's key in `merchantField`, such as "buyer/6". By default the field takes the newest merchant that fits. */
const keyOf = ({ userId, kind }: Merchant, { users }: World) => `${users.byId(userId)?.handle}/${kind.code}`;

const merchantField = (fits: (merchant: Merchant) => boolean) =>
  ({
    label: 'Merchant',
    // Reversed so that the merchant added last leads the list.
    options: (world) =>
      world.merchants
        .all()
        .filter(fits)
        .map((merchant) => ({
          value: keyOf(merchant, world),
          label: `${merchant.shopName} ${merchant.kind.name}`,
        }))
        .reverse(),
    // Recomputes the key of each merchant until one matches. It searches all merchants, not just
    // those that fit, so the predicate is no guard for `run`.
    find: (key, world) =>
      world.merchants.all().find((merchant) => keyOf(merchant, world) === key) ??
      refuse('There is no such merchant.'),
  }) satisfies Field;

/**
 * A request to leave waits for the platform just as an application does, so the same approve and
 * reject acts serve both.
 */
const awaitsReview = ({ status }: Merchant) => [Status.Waiting, Status.ExitApplied].includes(status);

const decided = (
  name: string,
  label: string,
  fits: (merchant: Merchant) => boolean,
  run: (merchant: Merchant, world: World) => unknown,
) =>
  act({
    name,
    group,
    label,
    fields: { merchant: merchantField(fits) },
    run: ({ merchant }, world) => run(merchant, world),
  });

/**
 * Like `decided`, with a reason that starts as `initial` and can be changed before the act runs.
 */
const reasoned = (
  name: string,
  label: string,
  fits: (merchant: Merchant) => boolean,
  initial: string,
  run: (merchant: Merchant, reason: string, world: World) => unknown,
) =>
  act({
    name,
    group,
    label,
    fields: { merchant: merchantField(fits), reason: { label: 'Reason', initial } },
    run: ({ merchant, reason }, world) => run(merchant, reason, world),
  });

export const merchantActs = [
  decided('approve-merchant', 'The platform approves it', awaitsReview, (merchant, { merchants }) =>
    merchants.approve(merchant),
  ),
  reasoned(
    'reject-merchant',
    'The platform rejects it',
    awaitsReview,
    '资料不完整，请补充后重新提交。',
    (merchant, reason, { merchants }) => merchants.reject(merchant, reason),
  ),
  reasoned(
    'suspend-merchant',
    'The platform suspends the merchant',
    isHeld,
    '多次延迟发货，暂停服务7天。',
    (merchant, suspension) => void Object.assign(merchant, { suspension, openStatus: OpenStatus.Suspended }),
  ),
  reasoned(
    'warn-merchant',
    'The platform warns the merchant',
    isHeld,
    '您的订单发货超时，已记警告一次。',
    (merchant, reason, { users, siteMessages }) => {
      const user = users.byId(merchant.userId);
      // The warning is counted even if the user cannot be found; just the site message depends on
      // the user.
      merchant.warnings += 1;
      if (user) siteMessages.warn(user, reason);
    },
  ),
  decided(
    'approve-categories',
    'The platform approves the categories',
    awaitsCategories,
    (merchant, { merchantCategories }) => merchantCategories.approve(merchant),
  ),
  decided(
    'reject-categories',
    'The platform rejects the categories',
    awaitsCategories,
    (merchant, { merchantCategories }) => merchantCategories.reject(merchant),
  ),
];
