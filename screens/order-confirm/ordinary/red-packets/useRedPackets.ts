import { useState } from 'react';
import { type OrderRedPacket, orderRedPacketsApi } from '#/core/api/order/redPackets';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

const NO_PACKET: OrderRedPacket = { Name: '不使用优惠', ID: '', Face: 0 };

/** The red packets that the amount allows. A choice lasts as long as the list holds it. */
export function useRedPackets(goodsNo: string, amount: number, enabled: boolean) {
  const { data, reload } = useLoad(() => call(orderRedPacketsApi.usable, { goodsNo, amount }), { enabled });
  const [chosenId, setChosenId] = useState<string>();
  const entries = data?.length ? [...data, NO_PACKET] : [];
  const chosen = entries.find(({ ID }) => ID === chosenId);
  if (chosenId !== undefined && !chosen) setChosenId(undefined);

  return { entries, chosen, choose: ({ ID }: OrderRedPacket) => setChosenId(ID), reload };
}

export type RedPackets = ReturnType<typeof useRedPackets>;
