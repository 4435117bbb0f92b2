/*
 * Reads and saves the signed-in user's voice notice choice. Saving changes the record from
 * `world.sellers.of` in place and answers true.
 */
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const sellerSettings = serve(sellerSettingsApi, {
  voiceNotify: signedIn((_, { world, user }) => {
    const own = world.sellers.of(user);
    return { IsEnableUserVoiceNotify: own.wantsVoiceNotice, HasPoppedUp: own.wasOfferedVoiceNotice };
  }),

  saveVoiceNotify: signedIn(({ IsEnableVoiceNotify, IsFromPopUpPage }, { world, user }) => {
    const own = world.sellers.of(user);
    own.wantsVoiceNotice = IsEnableVoiceNotify;
    // Once true, this stays true: a later save from outside the pop-up cannot clear it.
    own.wasOfferedVoiceNotice ||= Boolean(IsFromPopUpPage);
    return true;
  }),

  recommendScale: signedIn(() => ({ SinglePrice: 0.0125 })),
});
