/*
 * Offers the amounts a buyer can choose between for a goods item. `ofShop` gives what the same
 * seller has on sale in the same goods type, while `list` and `batch` give renewals for the whole
 * game.
 */
import { GoodsDealType } from '#/core/api/goods/codes';
import { type ChargeDenomination, denominationsApi } from '#/core/api/goods/denominations';
import { ShopState } from '#/core/api/goods/shopDetail';
import { serve } from '#/sandbox/gateway/handlers';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import type { Goods } from '#/sandbox/world/goods/record';

const toDenomination = (goods: Goods): ChargeDenomination => ({
  ShopNumber: goods.number,
  Title: goods.title,
  Price: goods.price,
  OriginalPrice: goods.originalPrice,
  PublicCount: goods.stock,
});

/**
 * The renewals in the game of a goods item, sold-out ones last. All have the same seller, since an order has only one.
 */
function renewalsFor(shelf: GoodsShelf, number: string): ChargeDenomination[] {
  // Goods may hang on a server or another node, so both sides are resolved to their game before
  // they are compared.
  const game = gameOf(shelf.get(number)?.lastId);
  // The sort is stable, so shelf order holds within each half: stocks 0, 5, 0, 2 become 5, 2, 0,
  // 0. It works on the filtered copy and leaves the shelf's own order alone.
  const renewals = shelf
    .all()
    .filter(({ state, replacedBy }) => state === ShopState.Approved && !replacedBy)
    .filter(({ dealType, lastId }) => dealType === GoodsDealType.Renewal && gameOf(lastId) === game)
    .sort((one, other) => Number(one.stock === 0) - Number(other.stock === 0));
  // The first renewal after sorting picks the seller. A seller with stock therefore wins over one
  // listed earlier who is sold out.
  return renewals.filter(({ ownerId }) => ownerId === renewals[0]?.ownerId).map(toDenomination);
}

export const denominations = serve(denominationsApi, {
  ofShop({ shopNumber }, { world }) {
    const goods = world.goods.get(shopNumber);
    // For an unknown number the owner comparison fails for every item, which gives an empty list.
    return world.goods
      .onSale()
      .filter(({ ownerId, goodsTypeId }) => ownerId === goods?.ownerId && goodsTypeId === goods.goodsTypeId)
      .map(toDenomination);
  },
  list: ({ shopNumber }, { world }) => renewalsFor(world.goods, shopNumber),
  batch: ({ Ids }, { world }) => Ids.map((Id) => ({ Id, ContinuChargeList: renewalsFor(world.goods, Id) })),
});
