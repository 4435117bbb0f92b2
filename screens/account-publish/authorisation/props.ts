export interface ScanCodeAuthModalProps {
  /** Turning it true starts a new authorisation. The owner turns it false in `onHiddeModal`. */
  visible: boolean;
  /** The last route node. */
  lastId: string;
  /** The child type where there is one. */
  goodsTypeId: string;
  /** Of goods that are edited. */
  goodsNum?: string;
  /** The modal has closed itself. */
  onHiddeModal(): void;
  /** The id comes with a success. Nothing is said when the user closes the modal. */
  authResult(success: boolean, thirdAuthorizeId?: string): void;
}

export interface ScreenShotAuthModalProps {
  /** Turning it true starts a new authorisation. The owner turns it false in `onHiddeModal` and `checkQQSuccess`. */
  visible: boolean;
  /** The login name of the game account. */
  account: string;
  /** With "*" in it, it is a stored password that the service has masked. */
  pwd: string;
  /** The goods service logs in itself. Otherwise an outside page does. */
  isMiHoYo: boolean;
  /** `ThirdGamePlatform` and `ThirdGameId` of the publish configuration. */
  gamePlatform: string;
  gameId: string;
  /** The last route node. */
  gameLastId: string;
  /** The child type where there is one. */
  goodsType: string;
  /** Of goods that are edited. */
  goodsNum?: string;
  /** The modal has closed itself. */
  onHiddeModal(): void;
  checkQQSuccess(thirdAuthorizeId: string): void;
  /** The outside page has reported a failure. */
  authFailed(): void;
}
