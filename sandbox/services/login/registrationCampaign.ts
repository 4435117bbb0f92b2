/*
 * Describes the registration campaign, which is open while the storefront has campaign packets.
 * The dates move with the clock, one year either way.
 */
import { registrationCampaignApi } from '#/core/api/login/registrationCampaign';
import { serve } from '#/sandbox/gateway/handlers';
import { packetsOnOffer } from '#/sandbox/world/logins';

export const registrationCampaign = serve(registrationCampaignApi, {
  info: (_, { world: { storefront, clock } }) => ({
    IsOpen: storefront.campaignPackets > 0,
    StartDate: clock.ago(1, 'year'),
    EndDate: clock.ahead(1, 'year'),
    RedPacketIds: packetsOnOffer(storefront),
  }),
});
