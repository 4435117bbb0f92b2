/*
 * Declares the version lookup of the `cms` service, by project type.
 */
import { get, service } from '#/core/api/service';

export const versionConfigApi = service('cms', {
  getVersion: get<{ projectType: string }>('/Api/VersionConfig/GetVersion'),
});
