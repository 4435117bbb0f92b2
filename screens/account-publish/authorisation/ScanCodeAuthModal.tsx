import { StyleSheet, Text, View } from 'react-native';
import { WeChatMark } from '#/components/art/ThirdPartyMarks';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import type { ScanCodeAuthModalProps } from './props';
import { CodeArea } from './scan-code/CodeArea';
import { GameRow } from './scan-code/GameRow';
import { newScan } from './scan-code/steps';
import { useScanCode } from './scan-code/useScanCode';

/** Lets the platform take the official screenshots of an account that logs in with WeChat. */
export function ScanCodeAuthModal(props: ScanCodeAuthModalProps) {
  const { visible, lastId, goodsTypeId } = props;
  const { scan, renew, close } = useScanCode(props);
  return (
    <BottomSheet
      title="账号授权"
      motion="fade"
      visible={visible && scan !== undefined}
      onClose={close}
      onMaskPress={null}
    >
      <View style={styles.body}>
        <Text style={CommonStyle.text14DefaultStyle}>请打开【微信】扫码完成截图授权</Text>
        <GameRow lastId={lastId} goodsTypeId={goodsTypeId} />
        <CodeArea {...(scan ?? newScan)} onRenew={renew} />
        <View style={[CommonStyle.viewRow, styles.hint]}>
          <WeChatMark size={20} />
          <Text style={CommonStyle.text14DefaultStyle}>请打开手机微信扫码</Text>
        </View>
        <Text style={CommonStyle.text12ThemeStyle}>注意：请使用另一台设备进行扫码</Text>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: space.lg, paddingHorizontal: space.lg, paddingBottom: space.xl },
  hint: { gap: space.sm },
});
