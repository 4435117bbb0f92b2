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
  /** Turns what QQ or WeChat gave into a token that the platform's services understand. */
  redirect: get<Authorization, { Url?: string; Token?: string; IsSafeBase64?: boolean } | null>(
    '/Api/Authorize/AuthorizeRedirect',
  ),
});

/** The same operation, as a logged-in user asks for it to bind what QQ or WeChat gave to the account. */
export const bindAuthorizationApi = service('thirdbind', {
  redirect: get<Authorization>('/api/Authorize/AuthorizeRedirect'),
});
