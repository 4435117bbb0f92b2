/*
 * Filters and sorts a shelf of goods for one search query. `searchGoods` keeps what `matches`
 * accepts, then orders it by the comparator that `ORDERS` holds for the requested sort type.
 * Neither state nor stock is looked at here, so whoever passes the shelf decides which goods may
 * be found.
 */
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import { type GoodsQuery, GoodsSortType } from '#/core/api/goods/goodsQuery';
import { toNumber } from '#/sandbox/gateway/params';
import { gameOf, interworkingOf, liesUnder } from '#/sandbox/world/catalogue/lookups';
import { meetsAttribute } from '#/sandbox/world/goods/attributes';
import type { Goods } from '#/sandbox/world/goods/record';

type Order = (a: Goods, b: Goods) => number;

const rising =
  (measure: (goods: Goods) => number): Order =>
  (a, b) =>
    measure(a) - measure(b);
const falling =
  (measure: (goods: Goods) => number): Order =>
  (a, b) =>
    measure(b) - measure(a);
/**
 * Goods without units count as one piece, so their unit price is the price itself. 7500 units for
 * 100 give about 0.0133.
 */
const unitPrice = ({ price, units }: Goods) => price / (units?.count ?? 1);
/**
 * A share of the original price: 468 of 520 is 0.9, so ascending order starts with the deepest
 * cut.
 */
const discount = ({ price, originalPrice }: Goods) => price / originalPrice;

const ORDERS: Record<GoodsSortType, Order> = {
  [GoodsSortType.Overall]: falling(({ pinned }) => (pinned ? 1 : 0)),
  [GoodsSortType.Newest]: (a, b) => b.createdAt.localeCompare(a.createdAt),
  [GoodsSortType.PriceAscending]: rising(({ price }) => price),
  [GoodsSortType.PriceDescending]: falling(({ price }) => price),
  [GoodsSortType.UnitPriceAscending]: rising(unitPrice),
  [GoodsSortType.UnitPriceDescending]: falling(unitPrice),
  [GoodsSortType.DiscountAscending]: rising(discount),
  [GoodsSortType.DiscountDescending]: falling(discount),
  [GoodsSortType.FastestDelivery]: rising(
    ({ deliverySeconds }) => deliverySeconds || Number.MAX_SAFE_INTEGER,
  ),
};

/**
 * Whether something listed under `listedId` is available at the region or server `lastId`. It must be listed there, for
 * the whole game, or on a joined server.
 */
export function reaches(listedId: string, goodsTypeId: string, lastId: string) {
  const joined = interworkingOf(lastId, goodsTypeId)?.servers ?? [];
  return (
    liesUnder(listedId, lastId) || listedId === gameOf(lastId)?.Id || joined.some(({ Id }) => Id === listedId)
  );
}

function matches(goods: Goods, query: GoodsQuery) {
  const keyword = (query.Title ?? query.KeyWord)?.trim().toLowerCase() ?? '';
  // Zero or less stands for any deal type.
  const dealType = toNumber(query.DealType);
  // Codes of 0 or less are dropped. `AutoSend` is later checked against the `autoSend` flag, not
  // the list of guarantees.
  const guarantees = (query.SecurityList ?? []).map((code) => toNumber(code)).filter((code) => code > 0);
  // Both price bounds are inclusive, and a maximum of 0 means no upper limit.
  return (
    reaches(goods.lastId, goods.goodsTypeId, query.LastId) &&
    (!query.GoodsType || liesUnder(goods.goodsTypeId, query.GoodsType)) &&
    (dealType <= 0 || goods.dealType === dealType) &&
    (goods.title.toLowerCase().includes(keyword) || goods.number.toLowerCase() === keyword) &&
    goods.price >= toNumber(query.MinPrice) &&
    goods.price <= (toNumber(query.MaxPrice) || Number.POSITIVE_INFINITY) &&
    guarantees.every((code) =>
      code === GoodsSecurityCode.AutoSend ? goods.autoSend : goods.guarantees.includes(code),
    ) &&
    Object.entries(query.ShopAttributeIdentifyList ?? {}).every(([identify, wanted]) =>
      meetsAttribute(goods.attributes, identify, wanted),
    )
  );
}

export function searchGoods(shelf: Goods[], query: GoodsQuery) {
  const sortType: GoodsSortType = toNumber(query.SortType);
  // `filter` returns a new array, so sorting leaves the shelf itself alone. The sort is stable: in
  // the overall order, which also serves unknown sort types, goods keep their shelf order behind
  // the pinned ones.
  return shelf
    .filter((goods) => matches(goods, query))
    .sort(ORDERS[sortType] ?? ORDERS[GoodsSortType.Overall]);
}
