import { useState } from 'react';
import { type OrderRedPacket, orderRedPacketsApi } from '#/core/api/order/redPackets';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

const NO_PACKET: OrderRedPacket = { Name: '不使用优惠', ID: '', Face: 0 };

/**
 * The red packets that the amount allows. The chosen one stays chosen while this form's unpaid order holds it, though
 * the service no longer lists it. The buyer can still pay that order, and a corrected order takes over the packet. Only
 * a refused order shows that the packet is gone.
 */
export function useRedPackets(goodsNo: string, price: number | undefined, amount: number) {
  const getRedPacket = (options: CallOptions) =>
    call(orderRedPacketsApi.usable, { goodsNo, amount }, options);
  const { data, reload } = useLoad(getRedPacket, { key: price, enabled: price !== undefined });
  const [wanted, setWanted] = useState<OrderRedPacket>();
  const [isGone, setGone] = useState(false);

  const listed = data ?? [];
  const isListed = wanted === NO_PACKET || listed.some(({ ID }) => ID === wanted?.ID);
  if (isGone && isListed) setGone(false);
  const isHeld = wanted !== undefined && !isListed && !isGone;

  // Check the least amount here too. While a count is typed, the list is outdated, but the order can be sent.
  const chosenAt = (sum: number) =>
    (isListed || isHeld) && sum >= Number(wanted?.LowestAmount ?? 0) ? wanted : undefined;
  const chosen = chosenAt(amount);
  const offered = isHeld && chosen ? [chosen, ...listed] : listed;

  return {
    entries: offered.length > 0 ? [...offered, NO_PACKET] : [],
    chosen,
    chosenAt,
    choose(packet: OrderRedPacket) {
      setWanted(packet);
      setGone(false);
    },
    reload,
    /** Call after an order was refused: the chosen red packet may be gone. */
    async recheck() {
      await reload();
      setGone(true);
    },
  };
}

export type RedPackets = ReturnType<typeof useRedPackets>;
