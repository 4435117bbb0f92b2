export interface ScanCodeAuthModalProps {
  /** True starts a new authorisation. The parent sets this to false in `onHiddeModal`. */
  visible: boolean;
  /** The id of the last chosen place: game, region or server. */
  lastId: string;
  /** The child type where there is one. */
  goodsTypeId: string;
  /** The number of the goods, if they are being edited. */
  goodsNum?: string;
  /** Called when the modal closes itself. */
  onHiddeModal(): void;
  /** Gets the id after a success. Not called if the user closes the modal or the service refuses to answer. */
  authResult(success: boolean, thirdAuthorizeId?: string): void;
}

export interface ScreenShotAuthModalProps {
  /** True starts a new authorisation. The parent sets this to false in `onHiddeModal` and `checkQQSuccess`. */
  visible: boolean;
  /** The login name of the game account. */
  account: string;
  /** Contains "*" if it is a stored password, which the service masks. */
  pwd: string;
  /** True if the goods service does the login. Otherwise, an outside login page does. */
  isMiHoYo: boolean;
  /** `ThirdGamePlatform` and `ThirdGameId` of the publish configuration. */
  gamePlatform: string;
  gameId: string;
  /** The id of the last chosen place: game, region or server. */
  gameLastId: string;
  /** The child type where there is one. */
  goodsType: string;
  /** The number of the goods, if they are being edited. */
  goodsNum?: string;
  /** Called when the modal closes itself. */
  onHiddeModal(): void;
  checkQQSuccess(thirdAuthorizeId: string): void;
  /** Called when the outside login page has reported a failure. */
  authFailed(): void;
}
