import { useState } from 'react';
import { type OrderRedPacket, orderRedPacketsApi } from '#/core/api/order/redPackets';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

const NO_PACKET: OrderRedPacket = { Name: '不使用优惠', ID: '', Face: 0 };

/** The red packets that the amount allows. A choice lasts as long as the list holds it. */
export function useRedPackets(goodsNo: string, amount: number, enabled: boolean) {
  const getRedPacket = () => call(orderRedPacketsApi.usable, { goodsNo, amount });
  const { data, reload } = useLoad(getRedPacket, { enabled });
  const [chosenId, setChosenId] = useState<string>();
  const entries = data?.length ? [...data, NO_PACKET] : [];
  const listed = entries.find(({ ID }) => ID === chosenId);
  if (chosenId !== undefined && !listed) setChosenId(undefined);
  // The list lags behind a count that is being typed, and the order can go out before it catches up.
  const chosenAt = (sum: number) => (sum >= Number(listed?.LowestAmount ?? 0) ? listed : undefined);

  return {
    entries,
    chosen: chosenAt(amount),
    chosenAt,
    choose: ({ ID }: OrderRedPacket) => setChosenId(ID),
    reload,
  };
}

export type RedPackets = ReturnType<typeof useRedPackets>;
