/*
 * Declares one lookup on the `consult` service, whose only accepted name is `chatTopHint`.
 */
import { get, service } from '#/core/api/service';

export const chatConfigApi = service('consult', {
  /** `Value` is HTML. */
  byName: get<{ configName: 'chatTopHint' }, { Value?: string } | null>(
    '/Api/ChatSystemConfig/UserCenter/GetModelByConfigName',
  ),
});
