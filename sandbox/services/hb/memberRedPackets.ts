import { memberRedPacketsApi, RedPacketFilter, RedPacketState } from '#/core/api/hb/memberRedPackets';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';

const STATE_OF_FILTER: Record<number, string> = {
  [RedPacketFilter.Usable]: '未使用',
  [RedPacketFilter.Used]: RedPacketState.Used,
  [RedPacketFilter.Expired]: RedPacketState.Expired,
};

export const memberRedPackets = serve(memberRedPacketsApi, {
  list: signedIn((query, { world: { redPackets }, user }) => {
    const state = STATE_OF_FILTER[toNumber(query.State)];
    const listed = redPackets
      .of(user)
      .filter((packet) => !state || redPackets.stateOf(packet) === state)
      .sort((one, other) => other.from.localeCompare(one.from));
    return pageOf(listed, query, (packet) => ({
      Id: packet.id,
      RedPacketName: packet.name,
      FaceValue: packet.face,
      MinLimitMoney: packet.minimum,
      ValidityStartDate: packet.from,
      ValidityEndDate: packet.until,
      State: redPackets.stateOf(packet),
    }));
  }),

  remove: signedIn(({ Id }, { world: { redPackets }, user }) => {
    const own = redPackets.of(user);
    const packet = own.find(({ id }) => id === Id);
    if (!packet) return refuse('红包不存在');
    if (redPackets.stateOf(packet) !== RedPacketState.Expired) return refuse('只能删除已过期的红包');
    own.splice(own.indexOf(packet), 1);
    return true;
  }),
});
