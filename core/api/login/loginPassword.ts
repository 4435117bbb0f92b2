import { get, service } from '#/core/api/service';

export const loginPasswordApi = service('login', {
  /** A password that is set can also be told by a refusal whose data is true. */
  isSet: get<undefined, boolean | null>('/Api/Login/UserCenter/IsSetPassWord'),
});
