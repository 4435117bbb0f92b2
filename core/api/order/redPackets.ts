import { get, service } from '#/core/api/service';

/** A red packet that can pay part of an order. */
export interface OrderRedPacket {
  ID: string;
  Name: string;
  /** What is taken off. */
  Face: number;
  LowestAmount?: number;
}

export const orderRedPacketsApi = service('order', {
  usable: get<{ goodsNo: string; amount: number }, OrderRedPacket[] | null>(
    '/Api/RedPacket/GetMemebrRedPacket',
  ),
});
