import { get, service } from '#/core/api/service';

export interface CampaignRedPacket {
  /** In yuan. */
  FaceValue?: number;
  RedPacketName?: string;
}

/** The red packets that a visitor is promised for registering. */
export interface RegRedPacketInfo {
  IsOpen?: boolean;
  StartDate?: string;
  EndDate?: string;
  RedPacketIds?: CampaignRedPacket[];
}

export const registrationCampaignApi = service('login', {
  info: get<undefined, RegRedPacketInfo | null>('/Api/Reg/GetRegRedPacketInfo'),
});
