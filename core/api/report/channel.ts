import { get, postJson, service } from '#/core/api/service';

export interface ChannelReport {
  ChannelMark: string;
  OaId: string;
  /** Despite its name, the device's unique id. */
  Imei: string;
}

export const channelApi = service('report', {
  insertActivation: postJson<ChannelReport>('/Api/Channel/InsertActivation'),
  insertActives: postJson<ChannelReport>('/Api/Channel/InsertActivesData'),
  appCertificate: get<undefined, string | null>('/Api/Channel/GetAppCertificate'),
});
