import { get, postJson, service } from '#/core/api/service';

/** How far the authorisation of official screenshots has come. The other numbers mean nothing to the app. */
export enum AuthorizeStatus {
  Preparing = 0,
  Cancelled = 2,
  /** The message is the text of a code to scan. */
  CodeReady = 5,
  Authorized = 6,
  /** The message says why, as with the next. */
  Failed = 7,
  Refused = 8,
  /** The game has sent its owner a text message, whose code the login needs. */
  CodeNeeded = 9,
}

interface AuthorizedGoods {
  /** The last route node. */
  LastId: string;
  GoodsType: string;
  /** Of goods that are edited. */
  ShopNum?: string;
}

/** With a login the service logs in to the game account itself. Without, it makes a code to scan. */
type Authorization = AuthorizedGoods & { LoginUserName?: string; LoginPassWord?: string; edit?: boolean };

/** What the outside verification page is told, too. */
export interface AccountLogin {
  user: string;
  pwd: string;
  /** The game at the page's platform. */
  gameId: string;
  gamePlatform: string;
  channel: string;
}

type LoginAttempt = AccountLogin & { actionType: 'login'; GameLastId: string; GoodsType: string };

interface Authorizing {
  ThirdAuthorizeId?: string;
}

export const thirdScreenshotApi = service('goods', {
  authorize: postJson<Authorization, Authorizing | null>('/Api/ThirdScreenshot/ThirdScreenshotAuthorize'),
  /** With a message beside the success. */
  status: get<{ ThirdAuthorizeId: string }, AuthorizeStatus | null>(
    '/Api/ThirdScreenshot/GetThirdScreenshotAuthorizeStatus',
  ),
  /** A new code to scan. */
  renewCode: postJson<{ ThirdId: string }>('/Api/ThirdScreenshot/SendVerificationCode'),
  /** The code of the text message. */
  sendVerifyCode: postJson<{ VerifyCode: string; ThirdId: string }>('/Api/ThirdScreenshot/SendVerifyCode'),
  /** Registers a login that the outside page is going to check. */
  registerLogin: postJson<LoginAttempt, Authorizing | null>('/Api/ThirdScreenshot/ThirdScreenshotLogin'),
  /** The outside page has confirmed it. */
  confirmLogin: postJson<{ ThirdAuthorizeId: string }>('/Api/ThirdScreenshot/ThirdScreenshotUpdateLogin'),
});
