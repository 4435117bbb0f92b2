/*
 * Lays out a captioned pair of login icons and passes each press to the caller. No agreement or
 * busy check happens here, so the callbacks must do both.
 */
import { StyleSheet, Text, View } from 'react-native';
import { QQMark, WeChatMark } from '#/components/art/ThirdPartyMarks';
import { Touchable } from '#/components/controls/Touchable';
import { CommonEEEEEE, CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { device } from '#/core/platform/device';

const SIZE = 44;

/** The QQ and WeChat logins, at the foot of the login screen. */
export function ThirdParties({ onQQ, onWeChat }: { onQQ: () => void; onWeChat: () => void }) {
  // Bottom padding depends on the platform: Android gets 160 - 44 = 116, others 54. Changing SIZE
  // therefore also moves the row on Android.
  return (
    <View style={[styles.foot, { paddingBottom: device.os === 'android' ? 160 - SIZE : 54 }]}>
      <View style={styles.caption}>
        <View style={styles.rule} />
        <Text style={styles.captionText}>其他登录方式</Text>
        <View style={styles.rule} />
      </View>
      <View style={styles.icons}>
        <Touchable label="QQ登录" onPress={onQQ}>
          <QQMark size={SIZE} />
        </Touchable>
        <Touchable label="微信登录" onPress={onWeChat}>
          <WeChatMark size={SIZE} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The automatic top margin takes up the spare height of the parent column and so pushes this block
 * to the bottom.
 */
const styles = StyleSheet.create({
  foot: { marginTop: 'auto', paddingTop: space.xxl, gap: space.lg },
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.md },
  captionText: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  rule: { width: 48, height: 1, backgroundColor: CommonEEEEEE },
  icons: { flexDirection: 'row', justifyContent: 'center', gap: 30 },
});
