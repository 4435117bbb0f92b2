import { ThirdParty } from '#/core/api/thirdbind/authorize';
import { QQAppID, WechatAppID } from '#/core/constants/settings';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';

/** What QQ or WeChat returned, in the form that the binding service takes. */
export interface Grant {
  AppId: string;
  Code: string;
  Type: ThirdParty;
  AccessToken: string;
}

/** Sent in place of a code when an access token identifies the user. */
const NO_CODE = '-1';

/** Like `authorizeWeChat`, returns `undefined` if the authorisation failed or was cancelled. */
export async function authorizeQQ(): Promise<Grant | undefined> {
  const grant = await sdk.qq.login('get_simple_userinfo');
  const { oauth_consumer_key: AppId = QQAppID, code, access_token: token } = grant ?? {};
  if (device.os === 'ios')
    return code ? { AppId, Code: code, Type: ThirdParty.QQ, AccessToken: '' } : undefined;
  return token ? { AppId, Code: NO_CODE, Type: ThirdParty.QQ, AccessToken: token } : undefined;
}

export async function authorizeWeChat(): Promise<Grant | undefined> {
  const grant = await sdk.weChat.authorize('snsapi_userinfo,snsapi_base', 'wx_oauth_authorization_state');
  if (!grant?.code) return undefined;
  return { AppId: WechatAppID, Code: grant.code, Type: ThirdParty.WeChat, AccessToken: '' };
}
