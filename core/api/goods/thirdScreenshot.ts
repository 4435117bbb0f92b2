import { get, postJson, service } from '#/core/api/service';

/** The state of an authorisation for official screenshots. The other numbers mean nothing to the app. */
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
  /** The last place on the route from the game, usually a server. */
  LastId: string;
  GoodsType: string;
  /** The number of the goods that are edited. */
  ShopNum?: string;
}

/** With a login, the service itself logs in to the game account. Without one, it makes a code to scan. */
type Authorization = AuthorizedGoods & { LoginUserName?: string; LoginPassWord?: string; edit?: boolean };

/** The login to the game account. The outside login page gets it too. */
export interface AccountLogin {
  user: string;
  pwd: string;
  /** The publish configuration's `ThirdGameId`. */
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
  /** A success can carry a message too. */
  status: get<{ ThirdAuthorizeId: string }, AuthorizeStatus | null>(
    '/Api/ThirdScreenshot/GetThirdScreenshotAuthorizeStatus',
  ),
  /** Asks for a new code to scan. */
  renewCode: postJson<{ ThirdId: string }>('/Api/ThirdScreenshot/SendVerificationCode'),
  /** Sends the code from the text message. */
  sendVerifyCode: postJson<{ VerifyCode: string; ThirdId: string }>('/Api/ThirdScreenshot/SendVerifyCode'),
  /** Registers a login that the outside login page is going to check. */
  registerLogin: postJson<LoginAttempt, Authorizing | null>('/Api/ThirdScreenshot/ThirdScreenshotLogin'),
  /** Call when the outside login page has confirmed the login. */
  confirmLogin: postJson<{ ThirdAuthorizeId: string }>('/Api/ThirdScreenshot/ThirdScreenshotUpdateLogin'),
});
