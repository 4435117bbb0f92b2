import { channelApi } from '#/core/api/report/channel';
import { oaidCertificate, oneKeyAppIds } from '#/core/constants/settings';
import { ShareUrlKey } from '#/core/constants/storageKeys';
import { withTimeLimit } from '#/core/dates/spans';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';

const OAID_LIMIT_MS = 3000;
const CERTIFICATE_REFUSED = [-1, 1008616];

const hasOaid = () => device.os === 'android' && sdk.oaid.isAvailable();

export const SdkInitHelper = {
  /** Has a time limit, since a registration waits for the id. */
  getOAId: async () => (hasOaid() ? withTimeLimit(sdk.oaid.read(), OAID_LIMIT_MS, '') : ''),

  /** Resolves once the one-key SDK has been told to start. Its answer is not needed. */
  async initThridShanyan() {
    const appId = device.os === 'ios' ? oneKeyAppIds.ios : oneKeyAppIds.android;
    void OneKeyLoginHelper.initWithAppID(appId, await storage.get(ShareUrlKey));
  },

  /** Starts the OAID SDK, with a certificate from the report service when the built-in one has lapsed. */
  async preInitMsa() {
    if (!hasOaid()) return;
    const { code } = await sdk.oaid.init(oaidCertificate);
    if (!CERTIFICATE_REFUSED.includes(Number(code))) return;
    const certificate = await call(channelApi.appCertificate);
    if (certificate.ok && certificate.data) await sdk.oaid.init(certificate.data);
  },
};
