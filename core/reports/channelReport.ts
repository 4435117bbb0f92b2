import type { ChannelReport } from '#/core/api/report/channel';
import { device } from '#/core/platform/device';
import { getChannelName } from '#/core/platform/installation';
import { SdkInitHelper } from '#/core/session/SdkInitHelper';

/** How activation, retention and registration name this installation. */
export async function channelReport(): Promise<ChannelReport> {
  return {
    ChannelMark: await getChannelName(),
    OaId: await SdkInitHelper.getOAId(),
    Imei: await device.uniqueId(),
  };
}
