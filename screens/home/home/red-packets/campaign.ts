import dayjs from 'dayjs';
import type { CampaignRedPacket, RegRedPacketInfo } from '#/core/api/login/registrationCampaign';
import { rowsOf } from '#/screens/home/parts/useCached';

/** None unless the campaign is open and `now` lies strictly between its dates. */
export function packetsOnOffer(info: RegRedPacketInfo | null, now: number) {
  if (!info?.IsOpen || !info.StartDate || !info.EndDate) return [];
  const isRunning = dayjs(info.StartDate).valueOf() < now && now < dayjs(info.EndDate).valueOf();
  return (isRunning && rowsOf<CampaignRedPacket>(info.RedPacketIds)) || [];
}
