import { get, service } from '#/core/api/service';

/** How the user wants to be reached about a trade. */
export interface UserContact {
  PhoneNum?: string;
  QQ?: string;
}

export const userContactApi = service('newuser', {
  get: get<undefined, UserContact | null>('/Api/User/UserCenter/GetUserContact'),
});
