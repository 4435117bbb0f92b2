import { publicConfigApi } from '#/core/api/stainfo/publicConfig';
import { addressOf } from '#/sandbox/addresses';
import { serve } from '#/sandbox/gateway/handlers';

const agreement = (name: string) => addressOf('www', `/agreement/${name}`);

const VALUES = new Map([
  ['www_mobileproapi', agreement('terms')],
  ['www_iosproapi', agreement('terms')],
  ['www_privacypolicy', agreement('privacy')],
  ['www_iosprivacypolicy', agreement('privacy')],
  ['www_mobileproapi_safetips', agreement('safety')],
  ['Isgrayscale', '0'],
]);

export const publicConfig = serve(publicConfigApi, {
  get: ({ pubConfigKeys = '' }) =>
    pubConfigKeys
      .split(',')
      .filter((key) => VALUES.has(key))
      .map((ApollKey) => ({ ApollKey, ApollValue: VALUES.get(ApollKey) })),
});
