import { get, postJson, type ServiceName, service } from '#/core/api/service';

export interface SessionTokens {
  Token: string;
  RefreshToken: string;
}

/** Either answer to "GetChildToken" means that the main token must be renewed. */
export enum MainTokenCode {
  Invalid = 6003,
  Expired = 6004,
}

export const sessionApi = service('login', {
  /** `ServiceType` is the host of the service that the token is for. */
  getChildToken: get<{ Token: string; ServiceType: string }, { ChildToken: string }>(
    '/Api/Login/GetChildToken',
  ),
  refreshToken: postJson<{ RefreshToken: string; RefreshTokenType: '1'; ClientType: string }, SessionTokens>(
    '/Api/Login/RefreshToken',
  ),
  isLoginByRefreshToken: get<{ RefreshToken: string }, { IsLogin: boolean }>(
    '/Api/Login/isLoginByRefreshToken',
  ),
});

/** Every service has this endpoint: a child token is valid only once it has been registered there. */
export const tokenApi = (name: ServiceName) =>
  service(name, { save: postJson<{ ChildToken: string }>('/Api/Token/Save') });
