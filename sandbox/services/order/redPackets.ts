/*
 * Tells which of the user's red packets fit a purchase and what limits a packet carries.
 * `packetsFor` turns the goods into the game name and goods type property that `usableFor` is
 * given, and is exported so that other code can apply the same rule.
 */
import { ALL_GOODS, orderRedPacketsApi } from '#/core/api/order/redPackets';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { gameOf, goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import type { Goods } from '#/sandbox/world/goods/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/** The user's packets that can be used for an order of these goods and this amount. */
export const packetsFor = ({ redPackets }: World, user: User, goods: Goods, amount: number) =>
  redPackets.usableFor(user, amount, {
    game: gameOf(goods.lastId)?.Name,
    goodsType: goodsTypesOf(goods.goodsTypeId)[0]?.Property,
  });

export const orderRedPackets = serve(orderRedPacketsApi, {
  usable: signedIn(({ goodsNo, amount }, { world, user }) => {
    // Unknown goods give an empty list, not a refusal.
    const goods = world.goods.get(goodsNo);
    const packets = goods ? packetsFor(world, user, goods, toNumber(amount)) : [];
    return packets.map(({ id, name, face, minimum }) => ({
      ID: id,
      Name: name,
      Face: face,
      LowestAmount: minimum,
    }));
  }),

  getUserRedEnvelopeCondition: signedIn((ids, { world, user }) =>
    ids.map((UserRedPacketId) => {
      // An unknown id leaves `Conditions` undefined, while a packet with an empty scope list gets
      // `ALL_GOODS`. A scope naming only a game reads as that game followed by `/ 全部商品`.
      const scopes = world.redPackets.of(user).find(({ id }) => id === UserRedPacketId)?.scopes;
      const texts = scopes?.map(({ game = '全部游戏', goodsType = '全部商品' }) => `${game} / ${goodsType}`);
      return { UserRedPacketId, Conditions: texts?.length === 0 ? [ALL_GOODS] : texts };
    }),
  ),
});
