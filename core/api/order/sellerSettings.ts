/*
 * Reads and saves a seller's voice notification setting, and fetches a recommended price by game
 * and goods type.
 */
import { get, postJson, service } from '#/core/api/service';

export interface VoiceNotifyConfig {
  IsEnableUserVoiceNotify?: boolean;
  /** The seller has been offered the setting before. */
  HasPoppedUp?: boolean;
}

/**
 * The switch is read as `IsEnableUserVoiceNotify` but saved as `IsEnableVoiceNotify`, so a loaded
 * config can't be posted back unchanged.
 */
export const sellerSettingsApi = service('order', {
  voiceNotify: get<undefined, VoiceNotifyConfig>('/Api/OrderConfigs/UserCenter/GetUserVoiceNotifyConfig'),
  saveVoiceNotify: postJson<{ IsEnableVoiceNotify: boolean; IsFromPopUpPage?: boolean }>(
    '/Api/OrderConfigs/UserCenter/SaveUserVoiceNotifyConfig',
  ),
  recommendScale: get<{ gameTypeId: string; shopTypeId: string }, { SinglePrice?: number } | null>(
    '/Api/Order/UserCenter/GetRecommendScale',
  ),
});
