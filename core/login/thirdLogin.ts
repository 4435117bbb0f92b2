import { CodePurpose, ThirdLoginCode } from '#/core/api/login/codes';
import { loginApi } from '#/core/api/login/login';
import { authorizeApi, ThirdParty } from '#/core/api/thirdbind/authorize';
import { ClientType } from '#/core/constants/build';
import { QQAppID, WechatAppID } from '#/core/constants/settings';
import { completeLogin } from '#/core/login/completeLogin';
import { type AccountLock, lockOf, routeFailure } from '#/core/login/failures';
import type { RootStackParams } from '#/core/navigation/routes';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { call } from '#/core/request/call';
import { markSession } from '#/core/session/tokens';

/** What differs between the places at which a QQ or WeChat login begins. */
export interface ThirdLoginHost {
  /** A submit lock for the requests. It doesn't include the wait for the vendor's app, which may never answer. */
  withLock?(requests: () => Promise<void>): Promise<void>;
  onLocked(lock: AccountLock): void;
  /** No account has this identity yet: open "ThirdLoginBindPhone". */
  onUnbound(params: RootStackParams['ThirdLoginBindPhone']): void;
  /** Any other refusal, before its message shows. */
  onRefused?(): void;
}

/** What the vendor's app has returned, and which vendor it is. */
interface Grant {
  Type: ThirdParty;
  Code?: string;
  AccessToken?: string;
}

async function thirdLogin(consent: Promise<Grant>, owner: ThirdLoginHost) {
  // Call this before the vendor's app has answered: if the user logs in another way meanwhile, they keep that session.
  const isOvertaken = markSession();
  const grant = await consent;
  if ((!grant.Code && !grant.AccessToken) || (await isOvertaken())) return;
  const requests = () => exchange(grant, owner, isOvertaken);
  await (owner.withLock ? owner.withLock(requests) : requests());
}

async function exchange(
  { Type, Code = '', AccessToken = '' }: Grant,
  owner: ThirdLoginHost,
  isOvertaken: () => Promise<boolean>,
) {
  const authorized = await call(authorizeApi.redirect, {
    Source: device.os === 'android' ? '8' : '7',
    Type,
    AccessToken,
    Code,
    AppId: Type === ThirdParty.WeChat ? WechatAppID : QQAppID,
    State: 'State',
  });
  if (!authorized.ok) return;

  const { Url, Token, IsSafeBase64 } = authorized.data ?? {};
  const login = await call(
    loginApi.byThirdParty,
    { ToUrl: Url, Token, ClientType, IsWap: device.os === 'web', IsSafeBase64 },
    { quiet: true },
  );
  // The user has lost patience and logged in otherwise, perhaps to another account.
  if (await isOvertaken()) return;
  if (login.ok) return void (await completeLogin(login.data));

  routeFailure(
    login,
    {
      [ThirdLoginCode.Locked]: (data) => owner.onLocked(lockOf(data)),
      [ThirdLoginCode.Unbound]: ({ Way, BindingID, UnionID }) =>
        owner.onUnbound({
          title: '',
          Purpose: CodePurpose.Login,
          Way,
          BindingId: BindingID,
          UnionId: UnionID,
        }),
    },
    owner.onRefused,
  );
}

async function askQQ(): Promise<Grant> {
  const grant = await sdk.qq.login('get_simple_userinfo');
  const given = device.os === 'android' ? { AccessToken: grant?.access_token } : { Code: grant?.code };
  return { Type: ThirdParty.QQ, ...given };
}

async function askWeChat(): Promise<Grant> {
  const grant = await sdk.weChat.authorize('snsapi_userinfo,snsapi_base', 'wx_oauth_authorization_state');
  return { Type: ThirdParty.WeChat, Code: grant?.code };
}

/** A failed or cancelled authorisation ends either login silently. */
export const qqLogin = (owner: ThirdLoginHost) => thirdLogin(askQQ(), owner);

export const weChatLogin = (owner: ThirdLoginHost) => thirdLogin(askWeChat(), owner);
