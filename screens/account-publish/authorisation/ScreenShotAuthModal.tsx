import { Text } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';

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

/** Lets the platform log in to the seller's game account, to take its official screenshots. */
export function ScreenShotAuthModal({ visible, onHiddeModal }: ScreenShotAuthModalProps) {
  return (
    <BottomSheet title="授权中" motion="fade" visible={visible} onClose={onHiddeModal} onMaskPress={null}>
      <Text style={CommonStyle.text14DefaultStyle}>1、授权过程加密处理，确保账号信息安全</Text>
    </BottomSheet>
  );
}
