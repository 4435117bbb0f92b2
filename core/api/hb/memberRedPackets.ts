import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

export enum RedPacketFilter {
  All = 0,
  Usable = 1,
  Used = 2,
  Expired = 3,
}

/** The two state words that mean something to the app. Any other is only shown. */
export const RedPacketState = { Used: '已使用', Expired: '已过期' } as const;

export interface MemberRedPacket {
  Id: string;
  RedPacketName?: string;
  /** What is taken off, in yuan. */
  FaceValue?: number;
  /** The least order amount. */
  MinLimitMoney?: number;
  ValidityStartDate?: string | null;
  ValidityEndDate?: string | null;
  State?: string;
}

export const memberRedPacketsApi = service('hb', {
  list: get<PageQuery & { State: RedPacketFilter; RedpacketBusiness: 0 }, Page<MemberRedPacket> | null>(
    '/api/MembersRedpacket/List',
  ),
  remove: get<{ Id: string }>('/api/MembersRedpacket/Delete'),
});
