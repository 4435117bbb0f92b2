/*
 * Serves the signed-in user's flow packets: listing and counting them, using or removing them, and
 * buying more from fixed tiers. The handlers keep no state of their own; they pass the user to
 * `world.flowPackets`, whose predicates decide which packets count as usable or spent.
 */
import { flowPacketsApi, RECEIVING_PACKETS } from '#/core/api/order/flowPackets';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toBoolean, toNumber } from '#/sandbox/gateway/params';
import { Refusal } from '#/sandbox/gateway/refusal';
import { PACKET_TIERS } from '#/sandbox/world/flowPackets';

export const flowPackets = serve(flowPacketsApi, {
  list: signedIn((query, { world, user }) => {
    // One query gets one kind: whatever `toBoolean` reads as false selects the spent packets.
    const isAsked = toBoolean(query.isEnabled) ? world.flowPackets.isUsable : world.flowPackets.isSpent;
    return pageOf(world.flowPackets.of(user).filter(isAsked), query, world.flowPackets.toWire);
  }),

  usableCount: signedIn(
    (_, { world, user }) => world.flowPackets.of(user).filter(world.flowPackets.isUsable).length,
  ),

  use: signedIn(({ Id }, { world, user }) => world.flowPackets.use(user, Id)),

  remove: signedIn(({ IdList }, { world, user }) => world.flowPackets.remove(user, IdList)),

  onSale: signedIn(({ PacketType }) =>
    toNumber(PacketType) === RECEIVING_PACKETS
      ? PACKET_TIERS.map(({ id, name, amount, days, price }) => ({
          Id: id,
          Name: `${name}（${amount}元）`,
          TotalDay: days,
          Price: price,
        }))
      : [],
  ),

  buy: signedIn(({ PacketId, ReturnUrl }, { world, user }) => {
    // A `Refusal` has to go back bare, because wrapped in `KeyValues` it would pass for payment
    // parameters.
    const KeyValues = world.flowPackets.requestPayment(user, PacketId, ReturnUrl);
    return KeyValues instanceof Refusal ? KeyValues : { KeyValues };
  }),
});
