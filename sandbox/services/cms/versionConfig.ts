/*
 * Answers each version query with the same fixed version, 4.0.0.
 */
import { versionConfigApi } from '#/core/api/cms/versionConfig';
import { serve } from '#/sandbox/gateway/handlers';

export const versionConfig = serve(versionConfigApi, {
  getVersion: () => ({ Version: '4.0.0' }),
});
