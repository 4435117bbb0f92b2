import { registrationCampaignApi } from '#/core/api/login/registrationCampaign';
import { serve } from '#/sandbox/gateway/handlers';

const PACKETS = [
  { FaceValue: 5, RedPacketName: '无门槛红包' },
  { FaceValue: 20, RedPacketName: '游戏币专享' },
  { FaceValue: 50, RedPacketName: '账号专享' },
  { FaceValue: 8.8, RedPacketName: '充值专享' },
  { FaceValue: 10, RedPacketName: '装备专享' },
];

export const registrationCampaign = serve(registrationCampaignApi, {
  info: (_, { world: { storefront, clock } }) => ({
    IsOpen: storefront.campaignPackets > 0,
    StartDate: clock.ago(1, 'year'),
    EndDate: clock.ahead(1, 'year'),
    RedPacketIds: PACKETS.slice(0, storefront.campaignPackets),
  }),
});
