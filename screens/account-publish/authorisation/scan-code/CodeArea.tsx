import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

const SIDE = 204;

/** The code that the seller scans, once there is one. */
export function CodeArea({ text }: { text?: string }) {
  return <View style={styles.area}>{text ? <QRCode value={text} size={SIDE} /> : null}</View>;
}

const styles = StyleSheet.create({
  area: { alignSelf: 'center', width: SIDE, height: SIDE },
});
