import { get, service } from '#/core/api/service';

export const pointsApi = service('point', {
  balance: get<undefined, { Point?: number } | null>('/Api/Point/UserCenter/GetPoint'),
});
