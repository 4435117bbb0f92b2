/*
 * Lets the two parties of an order handle requests for a lower price. `findBid` leaves out
 * requests in which the user has no role, then `action` checks that the role is the right one and
 * runs the matching method of `world.bids`, which owns the status changes. Listing and detail read
 * the same bids and take goods, price and count from `lineOf`. Paying is the buyer's step and
 * returns pay parameters or a refusal.
 */
import { CurrentRole, OrderStatus, PriceReductionStatus as Status } from '#/core/api/order/codes';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { type Context, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Bid, Bids } from '#/sandbox/world/orders/bids';
import { roleIn } from '#/sandbox/world/orders/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/** The statuses under each `TabStatus`. Any other code stands for all of them. */
const TABS: Record<string, Status[]> = {
  1: [Status.Unpaid],
  2: [Status.AwaitingSeller],
  3: [Status.Accepted, Status.AcceptedSecond, Status.AcceptedThird],
  5: [Status.Withdrawn, Status.Failed],
};

/**
 * Typed by `Status`, so a new status without a word fails to compile. The three accepted statuses
 * share one wording.
 */
const WORDS: Record<Status, string> = {
  [Status.AwaitingSeller]: '待确认',
  [Status.Accepted]: '卖家同意',
  [Status.Withdrawn]: '买家撤销',
  [Status.AcceptedSecond]: '卖家同意',
  [Status.AcceptedThird]: '卖家同意',
  [Status.Unpaid]: '等待支付',
  [Status.Failed]: '降价失败',
};

type SignedIn = Context & { user: User };

/**
 * Someone without a role in the order gets undefined, just as for an unknown id, so the reply does
 * not reveal that the request exists.
 */
const findBid = ({ world, user }: SignedIn, id: string) =>
  world.bids.all().find((bid) => bid.id === id && roleIn(bid.order, user.id));

const noSuchBid = () => refuse('求降价不存在');

/** Lets one party act on a request, and refuses the other. */
const action = (role: CurrentRole, run: keyof Pick<Bids, 'accept' | 'reject' | 'recall' | 'cancel'>) =>
  signedIn<{ Id: string }, unknown>(({ Id }, context) => {
    // The lookup comes before the role check: an outsider is told there is no such request, while
    // the wrong party is told that they lack the right.
    const bid = findBid(context, Id);
    if (!bid) return noSuchBid();
    // Calling through `bids[run]` keeps `this` on `bids`; pulling the method out first would lose
    // it.
    return roleIn(bid.order, context.user.id) === role
      ? context.world.bids[run](bid)
      : refuse('您无权进行此操作');
  });

/**
 * Reads the first line only, and throws when there is none, so callers can destructure the result
 * without a check.
 */
const lineOf = ({ order }: Bid) => {
  const [line] = order.lines;
  if (!line) throw new Error(`The request for ${order.id} has no goods.`);
  return line;
};

function toRow(bid: Bid, { orders }: World) {
  const { listing, unitPrice, count } = lineOf(bid);
  // The order is fetched by id and may be absent. Both flags that depend on it are then false,
  // since undefined equals no status.
  const order = orders.get(bid.order.id);
  return {
    Id: bid.id,
    OrderId: bid.order.id,
    ShopNo: listing.number,
    Status: bid.status,
    DealPrice: unitPrice,
    DealNum: count,
    CreateDate: bid.createdAt,
    ExpireDate: bid.expiresAt,
    IsShowRefund: bid.refunds.length > 0,
    IsNotDistributionKf: order?.shown.IsNotDistributionKf ?? false,
    IsWiteRecord: order?.status === OrderStatus.AwaitingReview,
  };
}

export const priceReductions = serve(priceReductionsApi, {
  list: signedIn((query, { world, user }) => {
    const statuses = TABS[query.TabStatus];
    const keyword = query.Keyword?.trim() ?? '';
    const found = world.bids.all().filter((bid) => {
      // The goods number has to match in full, whereas the title may contain the keyword anywhere.
      const { number, title } = lineOf(bid).listing;
      return (
        roleIn(bid.order, user.id) === toNumber(query.RoleType) &&
        (!statuses || statuses.includes(bid.status)) &&
        (number === keyword || title.includes(keyword))
      );
    });
    return pageOf(found, query, (bid) => toRow(bid, world));
  }),
  accept: action(CurrentRole.Seller, 'accept'),
  reject: action(CurrentRole.Seller, 'reject'),
  recall: action(CurrentRole.Buyer, 'recall'),
  cancel: action(CurrentRole.Buyer, 'cancel'),
  pay: signedIn(({ Ids, ReturnUrl }, context) => {
    const bid = findBid(context, Ids);
    // One test covers two cases: a missing bid gives undefined, which differs from the user's id,
    // and a seller's id differs from the buyer's. Both get the same refusal.
    if (bid?.order.buyerId !== context.user.id) return noSuchBid();
    const KeyValues = context.world.bids.requestPayment(bid, ReturnUrl);
    return KeyValues instanceof Refusal ? KeyValues : { KeyValues };
  }),
  detail: signedIn(({ Id }, context) => {
    const bid = findBid(context, Id);
    if (!bid) return noSuchBid();
    // Price and count come from the request's own line. `OriginalPrice` is looked up in
    // `world.goods` and is undefined if the goods are not there.
    const { listing, unitPrice, count } = lineOf(bid);
    return {
      CreateTime: bid.createdAt,
      GoodsNum: listing.number,
      Validity: bid.days,
      ExpireTime: bid.expiresAt,
      Inventory: listing.stock,
      DealType: bid.order.dealType,
      Title: listing.title,
      OriginalPrice: context.world.goods.get(listing.number)?.originalPrice,
      DealPrice: unitPrice,
      DealNum: count,
      TotalPrice: bid.order.price,
      State: WORDS[bid.status],
      Reson: bid.reason,
    };
  }),
});
