import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import { ShopState } from '#/core/api/goods/shopDetail';
import { diceFor } from '#/sandbox/art/dice';
import { refuse } from '#/sandbox/gateway/refusal';
import type { CatalogueGame, CatalogueGoodsType } from '#/sandbox/world/catalogue/build';
import { ALL_GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, goodsTypesUnder, liesUnder, serversOf } from '#/sandbox/world/catalogue/lookups';
import type { Clock } from '#/sandbox/world/clock';
import { inventGoods } from '#/sandbox/world/goods/invent';
import { isOnSale, listingNumber } from '#/sandbox/world/goods/listing';
import type { Goods } from '#/sandbox/world/goods/record';
import { type GoodsSeed, NAMED_GOODS, shelfSize } from '#/sandbox/world/goods/seeds';
import type { Ids } from '#/sandbox/world/ids';
import type { Users } from '#/sandbox/world/users';

/** Lower serials belong to the named seeds. */
const FIRST_SERIAL = 1000;

const PREFIXES: Partial<Record<GoodsDealType, string>> = {
  [GoodsDealType.ServiceDelivery]: 'JS',
  [GoodsDealType.SellerDelivery]: 'DB',
  [GoodsDealType.Account]: 'ZH',
};

export function createGoods(clock: Clock, ids: Ids, users: Users) {
  const byNumber = new Map<string, Goods>();

  const newNumber = (dealType: GoodsDealType) =>
    listingNumber(PREFIXES[dealType] ?? 'SY', FIRST_SERIAL + ids.next('goods'));

  /** Lists a goods item: on the game's first server and from the demo seller, unless the seed says otherwise. */
  function add({ game, type: typeName, owner = 'seller', ...details }: GoodsSeed): Goods {
    const type = goodsTypeNamed(game, typeName);
    const invented = inventGoods(type, details.number ?? `${type.Id} ${ids.next(type.Id)}`);
    const goods: Goods = {
      ...invented,
      number: details.number ?? newNumber(details.dealType ?? invented.dealType),
      ownerId: users.named(owner).id,
      lastId: (type.IsAll ? undefined : serversOf(game)[0]?.Id) ?? game.Id,
      originalPrice: details.price ?? invented.originalPrice,
      createdAt: details.createdAt ?? clock.stamp(),
      ...details,
    };
    byNumber.set(goods.number, goods);
    return goods;
  }

  const onSale = () => [...byNumber.values()].filter(isOnSale);

  function fillShelf(game: CatalogueGame, type: CatalogueGoodsType, named: Goods[]) {
    const dice = diceFor(type.Id);
    const kinds = goodsTypesUnder(type.Id);
    const servers = type.IsAll ? [] : serversOf(game);
    const held = named.filter((goods) => liesUnder(goods.goodsTypeId, type.Id)).length;

    for (let index = held; index < shelfSize(game, type.Name); index++) {
      // Every other one is on the first server, so that the list of that server is long too.
      const server = servers[index % 2 ? Math.ceil(index / 2) % servers.length : 0];
      const owner = dice.pick(['seller', 'seller', 'merchant', 'email-only']);
      const goods = add({
        game,
        type: (kinds[index % kinds.length] ?? type).Name,
        owner,
        lastId: server?.Id ?? game.Id,
        createdAt: clock.ago(dice.between(60, 20_000), 'minute'),
      });
      if (owner === 'merchant') goods.guarantees = [...goods.guarantees, GoodsSecurityCode.CertifiedMerchant];
    }
  }

  for (const [index, seed] of NAMED_GOODS.entries())
    add({ createdAt: clock.ago(index + 5, 'minute'), ...seed });
  const named = onSale();
  for (const game of ALL_GAMES) {
    for (const type of goodsTypesUnder(game.Id)) fillShelf(game, type, named);
  }

  return {
    add,
    newNumber,
    onSale,
    all: () => [...byNumber.values()],
    get: (number: string | undefined) => byNumber.get(number ?? ''),

    /** Lists the edited goods under a new number. From then on, every earlier number leads to it. */
    edit(goods: Goods, changes: Partial<Goods>): Goods {
      const version = goods.version + 1;
      const next = {
        ...goods,
        // Goods without a discount have the same price in both fields. The detail of a PC game reads `originalPrice`.
        ...(goods.originalPrice === goods.price && { originalPrice: changes.price ?? goods.price }),
        ...changes,
        version,
        number: changes.number ?? newNumber(goods.dealType),
        createdAt: clock.stamp(),
      };
      for (const earlier of byNumber.values()) {
        if (earlier !== goods && earlier.replacedBy !== goods.number) continue;
        earlier.replacedBy = next.number;
        earlier.version = version;
      }
      byNumber.set(next.number, next);
      return next;
    },

    withdraw(goods: Goods) {
      goods.state = ShopState.OffShelf;
    },

    /** Puts goods back on the shelf that were withdrawn or have expired. */
    restore(goods: Goods) {
      if (![ShopState.OffShelf, ShopState.Expired].includes(goods.state))
        return refuse('商品当前状态不能上架');
      Object.assign(goods, { state: ShopState.Approved, failRemark: undefined, createdAt: clock.stamp() });
      return undefined;
    },

    /** The platform approves the goods or, with a remark, rejects them. */
    review(goods: Goods, failRemark?: string) {
      goods.state = failRemark ? ShopState.Rejected : ShopState.Approved;
      goods.failRemark = failRemark;
    },
  };
}

export type GoodsShelf = ReturnType<typeof createGoods>;
