import { get, service } from '#/core/api/service';

export enum ThirdParty {
  WeChat = '12',
  QQ = '13',
}

interface Authorization {
  /** "8" on Android, "7" elsewhere. */
  Source: '7' | '8';
  Type: ThirdParty;
  /** One of these two is filled. */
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
