import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { Touchable } from '#/components/controls/Touchable';
import { Spinner } from '#/components/lists/Spinner';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { ScanCode } from './steps';

const SIDE = 204;

/** The code that the seller scans, or why there is none. */
export function CodeArea({ phase, text, onRenew }: ScanCode & { onRenew(): void }) {
  if (phase === 'waiting') {
    return (
      <View style={[styles.area, styles.waiting]}>
        <Spinner />
        <Text style={CommonStyle.text12LightStyle}>二维码生成时间约30秒</Text>
      </View>
    );
  }
  return (
    <View style={styles.area}>
      {text ? (
        <View role="img" aria-label="授权二维码">
          {/* If the text is too long for a QR code, the area stays empty. */}
          <QRCode value={text} size={SIDE} onError={() => {}} />
        </View>
      ) : null}
      {phase === 'expired' && (
        <Touchable labelledByContent onPress={onRenew} style={styles.expired}>
          <RotateCw size={32} color={CommonWhite} />
          <Text style={styles.notice}>二维码已过期</Text>
          <Text style={styles.notice}>点击重新加载</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { width: SIDE, height: SIDE },
  waiting: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  expired: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  notice: { fontSize: fontSize.body, color: CommonWhite },
});
