/*
 * Lists the signed-in user's prizes, shows a single one, and reads or stores the receiver details
 * for it. Prizes are looked up together with the user, and an id that finds nothing gets the same
 * refusal in each handler.
 */
import { drawsApi, type LuckyDrawRecord, PrizeExchangeState } from '#/core/api/luckydraw/draws';
import { receiverInfoApi } from '#/core/api/luckydraw/receiverInfo';
import { pictures } from '#/sandbox/art/pictures';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import type { Prize } from '#/sandbox/world/prizes';

const PRIZE_FORM_ID = 'f0000000-0000-0000-0000-000000000019';

const noSuchPrize = () => refuse('中奖记录不存在');

/**
 * NeedReceiveState becomes 1 as soon as a receiver list exists, even an empty one, since an empty
 * array is truthy.
 */
const toRecord = (prize: Prize): LuckyDrawRecord => ({
  Id: prize.id,
  DrawName: prize.name,
  Img: pictures.item(prize.name, prize.emblem),
  CreateDate: prize.wonAt,
  ExchangeState: prize.state,
  Properties: prize.kind,
  NeedReceiveState: prize.receiver ? 1 : 0,
  Remark: prize.remark,
});

export const draws = serve(drawsApi, {
  list: signedIn((query, { world, user }) => {
    const filter = toNumber(query.ExchangeState);
    // When All is asked for, the pair contains the filter whatever the prize's state is; otherwise
    // only prizes in exactly that state stay.
    const listed = world.prizes
      .of(user)
      .filter(({ state }) => [PrizeExchangeState.All, state].includes(filter));
    return pageOf(listed, query, toRecord);
  }),
  detail: signedIn(({ drawId }, { world, user }) => {
    const prize = world.prizes.find(user, drawId);
    return prize ? toRecord(prize) : noSuchPrize();
  }),
});

export const receiverInfo = serve(receiverInfoApi, {
  draw: signedIn(({ id }, { world, user }) => {
    const prize = world.prizes.find(user, id);
    // The form id is the same for whichever prize is asked about.
    return prize ? { DrawName: prize.name, FormId: PRIZE_FORM_ID } : noSuchPrize();
  }),
  given: signedIn(({ id }, { world, user }) => {
    const prize = world.prizes.find(user, id);
    return prize ? (prize.receiver ?? []) : noSuchPrize();
  }),
  add: signedIn(({ Id, Receiving, Contact }, { world, user }) => {
    const prize = world.prizes.find(user, Id);
    // Receiving and contact fields are joined into one list, in that order. A refusal from
    // giveReceiver is passed on, and no result becomes true.
    return prize ? (world.prizes.giveReceiver(prize, [...Receiving, ...Contact]) ?? true) : noSuchPrize();
  }),
});
