import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { savePicture } from '#/components/media/savePicture';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { ToastUtil } from '#/core/toast/ToastUtil';

const STEPS = [
  '长按二维码或截屏保存图片到相册。 ',
  '打开微信扫一扫，从相册选择此二维码图片。',
  '扫描二维码，完成支付。',
];

interface QrCodeDialogProps {
  /** The dialog shows while this is set. */
  address: string | undefined;
  onClose(): void;
  onPaid(): void;
}

export function QrCodeDialog({ address, onClose, onPaid }: QrCodeDialogProps) {
  async function save() {
    if (address) ToastUtil.showText((await savePicture(address)).message);
  }

  const body = (
    <View style={styles.body}>
      <Pressable accessible={false} tabIndex={-1} onLongPress={save} style={styles.code}>
        <Picture uri={address} label="微信支付二维码" fit="contain" style={styles.picture} />
      </Pressable>
      {STEPS.map((step, index) => (
        <View key={step} style={CommonStyle.viewRowStart}>
          <Text style={[CommonStyle.text13ThemeStyle, styles.line]}>{`${index + 1}、`}</Text>
          <Text style={[CommonStyle.text13SubTitleStyle, styles.line, styles.step]}>{step}</Text>
        </View>
      ))}
    </View>
  );

  return (
    <CommonAlert
      visible={address !== undefined}
      custom={body}
      cancel="重新支付"
      sure="我已支付"
      cancelClick={onClose}
      sureClick={() => onPaid()}
      onBack={onClose}
    />
  );
}

const styles = StyleSheet.create({
  body: { gap: space.xs, paddingTop: space.xl, paddingHorizontal: space.xl },
  code: { alignSelf: 'center', marginBottom: space.md },
  picture: { width: 180, height: 180 },
  line: { lineHeight: 20 },
  step: { flex: 1 },
});
