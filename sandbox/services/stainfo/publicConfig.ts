/*
 * Serves configuration values by key, from a fixed table of agreement addresses and one flag that
 * follows the storefront.
 */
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
]);

export const publicConfig = serve(publicConfigApi, {
  get({ pubConfigKeys = '' }, { world }) {
    // Built anew for each call, because the flag belongs to the world of that call while `VALUES`
    // is shared.
    const values = new Map([...VALUES, ['Isgrayscale', world.storefront.isGray ? '1' : '0']]);
    // Unknown keys are left out without an error; known ones keep the order of the request.
    return pubConfigKeys
      .split(',')
      .filter((key) => values.has(key))
      .map((ApollKey) => ({ ApollKey, ApollValue: values.get(ApollKey) }));
  },
});
