import { get, service } from '#/core/api/service';

export enum ThirdParty {
  WeChat = '12',
  QQ = '13',
}

interface Authorization {
  /** Who asks. To log in: "8" on Android, "7" elsewhere. To bind an account: "10" on iOS, "11" elsewhere. */
  Source: '7' | '8' | '10' | '11';
  Type: ThirdParty;
  /** One of these two is filled; the other is empty, or a `Code` of "-1". */
  AccessToken: string;
  Code: string;
  AppId: string;
  State: 'State';
}

export const authorizeApi = service('thirdbind', {
  /** Exchanges the code or token from QQ or WeChat for one that the platform's services accept. */
  redirect: get<Authorization, { Url?: string; Token?: string; IsSafeBase64?: boolean } | null>(
    '/Api/Authorize/AuthorizeRedirect',
  ),
});

/** The same endpoint, for a logged-in user who binds a QQ or WeChat account. */
export const bindAuthorizationApi = service('thirdbind', {
  redirect: get<Authorization>('/api/Authorize/AuthorizeRedirect'),
});
