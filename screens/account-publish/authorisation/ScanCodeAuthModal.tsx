import { Text } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CodeArea } from './scan-code/CodeArea';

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

/** Lets the platform take the official screenshots of an account that logs in with WeChat. */
export function ScanCodeAuthModal({ visible, onHiddeModal }: ScanCodeAuthModalProps) {
  return (
    <BottomSheet title="账号授权" motion="fade" visible={visible} onClose={onHiddeModal} onMaskPress={null}>
      <Text style={CommonStyle.text14DefaultStyle}>请打开【微信】扫码完成截图授权</Text>
      <CodeArea />
    </BottomSheet>
  );
}
