import { get, postJson, service } from '#/core/api/service';

/** A red packet that can pay part of an order. */
export interface OrderRedPacket {
  ID: string;
  Name: string;
  /** What is taken off. */
  Face: number;
  LowestAmount?: number;
}

/** A packet whose only condition is this one applies to all goods. */
export const ALL_GOODS = '全品类';

export interface RedPacketConditions {
  UserRedPacketId: string;
  Conditions?: string[] | null;
}

export const orderRedPacketsApi = service('order', {
  usable: get<{ goodsNo: string; amount: number }, OrderRedPacket[] | null>(
    '/Api/RedPacket/GetMemebrRedPacket',
  ),
  /** Takes packet ids, and answers one entry for each, in their order. */
  getUserRedEnvelopeCondition: postJson<string[], RedPacketConditions[] | null>(
    '/Api/RedPacket/GetUserRedEnvelopeCondition',
  ),
});
