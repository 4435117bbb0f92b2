import { get, service } from '#/core/api/service';

/** The user's status with CITIC, which decides what withdrawal cards can be added in the app. */
export const citicApi = service('newpay', {
  userType: get<undefined, { CiticUserType?: number } | null>('/Api/Citic/UserCenter/GetCiticUserTypeInfo'),
  isBound: get<undefined, boolean>('/Api/BankInfo/UserIsBindCitic'),
});
