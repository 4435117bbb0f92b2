import type { ChannelReport } from '#/core/api/report/channel';
import { device } from '#/core/platform/device';
import { getChannelName } from '#/core/platform/installation';
import { SdkInitHelper } from '#/core/session/SdkInitHelper';

/** What the reports of activation, retention and registration say about this installation. */
export async function channelReport(): Promise<ChannelReport> {
  return {
    ChannelMark: await getChannelName(),
    OaId: await SdkInitHelper.getOAId(),
    Imei: await device.uniqueId(),
  };
}
