import { get, service } from '#/core/api/service';

export const userTokenApi = service('newuser', {
  /** The token by which the hubs and the IM service know the user. */
  userToken: get<undefined, { UserToken: string }>('/Api/User/UserCenter/GetUserToken'),
});
