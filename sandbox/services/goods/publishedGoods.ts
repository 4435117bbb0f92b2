/*
 * Lets sellers list and manage the goods they have published. The actions on a single item, apart
 * from `changePrice`, go through `change`, which checks ownership and refuses goods that an edit
 * has replaced. `changePrice` is left to the publications store.
 */
import { publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import type { Goods } from '#/sandbox/world/goods/record';
import { isUnderTab, matchesKeyword, toPublishedGoods } from '#/sandbox/world/publishing/published';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

interface Caller {
  world: World;
  user: User;
}

/** Calls `work` with the user's own goods, unless an edit has replaced them. */
function change<Answer>({ world, user }: Caller, number: string | undefined, work: (goods: Goods) => Answer) {
  // Another user's goods, an unknown number and a replaced item get the same refusal, so the
  // caller cannot tell them apart.
  const goods = world.publications.ownGoods(user, number);
  return goods && !goods.replacedBy ? work(goods) : refuse('商品不存在或已被编辑');
}

/**
 * The freeze is checked before the goods are looked up. `restore` is passed as a bare function, so
 * it must work without `this`; the same holds for `withdraw` below.
 */
const putOnShelf = (caller: Caller, number: string | undefined) =>
  caller.user.frozen.publishing
    ? refuse('您的账户发布商品功能已被冻结')
    : change(caller, number, caller.world.goods.restore);

/**
 * Has no freeze check, so a seller whose publishing is frozen can still take goods down.
 */
const takeOffShelf = (caller: Caller, number: string | undefined) =>
  change(caller, number, caller.world.goods.withdraw);

export const publishedGoods = serve(publishedGoodsApi, {
  list: signedIn((query, { world, user }) => {
    const tab = toNumber(query.TabStatus, -1);
    // A negative deal type switches that filter off, and -1 is the fallback for a value that gives
    // no number.
    const dealType = toNumber(query.DealType, -1);
    // Sorts newest first by comparing `createdAt` as text, which needs a date format whose text
    // order is its time order. The filters have already made a copy, so sorting does not disturb
    // the shelf.
    const found = world.goods
      .all()
      .filter((goods) => goods.ownerId === user.id && !goods.replacedBy && isUnderTab(goods, tab))
      .filter(
        (goods) => (dealType < 0 || goods.dealType === dealType) && matchesKeyword(goods, query.Keyword),
      )
      .sort((a, b) => b.createdAt.localeCompare(a.createdAt));
    // Only the goods on the requested page are converted, so publications are not looked up for
    // the rest.
    return pageOf(found, query, (goods) =>
      toPublishedGoods(goods, world.publications.publicationOf(goods, user), world.clock),
    );
  }),

  setTop: signedIn(({ GoodsNumber }, caller) =>
    change(caller, GoodsNumber, (goods) => caller.world.topCards.use(caller.user, goods)),
  ),
  changePrice: signedIn((request, { world, user }) => world.publications.changePrice(user, request)),
  inventory: signedIn(({ GoodsNumber }, caller) => change(caller, GoodsNumber, ({ stock }) => stock)),

  putOnShelf: signedIn(({ ShopNo }, caller) => putOnShelf(caller, ShopNo)),
  takeOffShelf: signedIn(({ ShopNo }, caller) => takeOffShelf(caller, ShopNo)),
  putListOnShelf: signedIn(({ ListGoodsNumber: [number] }, caller) => putOnShelf(caller, number)),
  takeListOffShelf: signedIn(({ ListGoodsNumber: [number] }, caller) => takeOffShelf(caller, number)),
});
