import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed, serversOf } from '#/sandbox/world/catalogue/lookups';
import type { Ids } from '#/sandbox/world/ids';
import { newCategory } from '#/sandbox/world/merchants/categories';
import type { Merchants } from '#/sandbox/world/merchants/merchants';
import type { Users } from '#/sandbox/world/users';

/** "merchant" has more than a page of business categories, "trader" a single one. */
export function seedCategories(merchants: Merchants, users: Users, ids: Ids) {
  const { flagship, noRoute } = GAMES;
  const GoodsTypeId = goodsTypeNamed(flagship, '游戏币').Id;
  // Two on one server, and one of a game without servers.
  const special = [
    { LastId: nodeNamed(flagship, '剑啸九天').Id, GoodsTypeId: goodsTypeNamed(flagship, '灵石').Id },
    { LastId: noRoute.Id, GoodsTypeId: goodsTypeNamed(noRoute, '游戏币').Id },
  ];
  const servers = serversOf(flagship).map(({ Id }) => ({ LastId: Id, GoodsTypeId }));

  const give = (handle: string, choices: typeof special) => {
    const merchant = merchants.get(users.named(handle), MerchantType.Mall);
    const categories = choices.map((choice) => newCategory(ids, choice));
    // The first ones were granted before there was a fee.
    if (merchant)
      merchant.categories = categories.map((each, index) => (index % 3 ? each : { ...each, serviceFee: 0 }));
  };
  give('merchant', [...special, ...servers.slice(0, 10)]);
  give('trader', servers.slice(0, 1));
}
