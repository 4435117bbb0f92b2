import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { SavePictureSheet } from '#/components/media/SavePictureSheet';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

const STEPS = [
  '长按二维码或截屏保存图片到相册。 ',
  '打开微信扫一扫，从相册选择此二维码图片。',
  '扫描二维码，完成支付。',
];

interface QrCodeDialogProps {
  /** The dialog shows while there is one. */
  address: string | undefined;
  onClose(): void;
  onPaid(): void;
}

export function QrCodeDialog({ address, onClose, onPaid }: QrCodeDialogProps) {
  const [pressed, setPressed] = useState<string>();
  const body = (
    <View style={styles.body}>
      <Touchable
        label="保存微信支付二维码"
        feedback="none"
        onPress={() => setPressed(address)}
        onLongPress={() => setPressed(address)}
        style={styles.code}
      >
        <Picture uri={address} label="微信支付二维码" fit="contain" style={styles.picture} />
      </Touchable>
      {STEPS.map((step, index) => (
        <View key={step} style={CommonStyle.viewRowStart}>
          <Text style={[CommonStyle.text13ThemeStyle, styles.line]}>{`${index + 1}、`}</Text>
          <Text style={[CommonStyle.text13SubTitleStyle, styles.line, styles.step]}>{step}</Text>
        </View>
      ))}
      <SavePictureSheet url={pressed} onClose={() => setPressed(undefined)} />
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
