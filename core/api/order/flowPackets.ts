import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

export enum FlowPacketStatus {
  InUse = 1,
  Usable = 2,
}

/** Prepaid turnover of a receiving merchant, for which the handling fee is lower. */
export interface FlowPacket {
  Id: string;
  PacketName?: string;
  /** In yuan, as bought and as left. */
  FlowPacket?: number;
  RemainFlowPacket?: number;
  /** "3天", "12小时", "即将过期" or "已经过期". */
  RemainDay?: string;
  /** Any other code is a packet that is no longer valid. */
  Status?: FlowPacketStatus;
}

/** A packet on sale. */
export interface FlowPacketTier {
  Id: string;
  Name?: string;
  /** How many days it is valid. */
  TotalDay?: number;
  Price?: number;
}

/** The `PacketType` of the tiers that a receiving merchant can buy. */
export const RECEIVING_PACKETS = 3;

interface Purchase {
  PacketId: string;
  isWap: false;
  ReturnUrl: string;
}

export const flowPacketsApi = service('order', {
  list: get<PageQuery & { isEnabled: boolean }, Page<FlowPacket> | null>(
    '/Api/FlowPacket/UserCenter/GetListByState',
  ),
  usableCount: get<undefined, number | null>('/Api/FlowPacket/UserCenter/GetAvailableFlowPacketCount'),
  /** Uses this packet in place of the current one. */
  use: get<{ Id: string }>('/Api/FlowPacket/UserCenter/SetUse'),
  remove: postJson<{ IdList: string[] }>('/Api/FlowPacket/UserCenter/Delete'),
  onSale: get<{ PacketType: number }, FlowPacketTier[] | null>('/Api/FlowPacket/UserCenter/ListCanBuy'),
  buy: get<Purchase, { KeyValues?: PayParameters } | null>('/Api/FlowPacket/UserCenter/BuyFlowPacket'),
});
