import { get, service } from '#/core/api/service';

export const referralApi = service('tg', {
  /** Refuses a code that no promoter has. */
  exists: get<{ number: string }>('/Api/Extension/UserCenter/ExistsByNumber'),
});
