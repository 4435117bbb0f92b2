/*
 * Answers its calls with constants, needs no sign-in and leaves the world unchanged.
 */
import { channelApi } from '#/core/api/report/channel';
import { serve } from '#/sandbox/gateway/handlers';

export const channel = serve(channelApi, {
  insertActivation: () => true,
  insertActives: () => true,
  appCertificate: () => '-----BEGIN CERTIFICATE-----\nc2FuZGJveA==\n-----END CERTIFICATE-----',
});
