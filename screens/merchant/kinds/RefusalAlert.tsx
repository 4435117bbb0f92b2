import { StyleSheet, Text, View } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

interface RefusalAlertProps {
  /** Shows the alert; it may be empty. */
  reason: string | undefined;
  onClose: () => void;
}

/** Tells a user why they may not become a merchant. */
export function RefusalAlert({ reason, onClose }: RefusalAlertProps) {
  function askService() {
    onClose();
    NavigationHelper.goToRobotChat();
  }

  return (
    <CommonAlert
      visible={reason !== undefined}
      title="申请失败!"
      sure="确定"
      sureClick={onClose}
      onBack={onClose}
      custom={
        <View style={styles.body}>
          <View style={styles.reason}>
            <Text style={[CommonStyle.text14SubTitleStyle, styles.line]}>失败原因：</Text>
            <Text style={[CommonStyle.text14SubTitleStyle, styles.line, styles.fill]}>{reason}</Text>
          </View>
          <Text style={[CommonStyle.text14SubTitleStyle, styles.line]}>
            如有疑问，请
            <Text role="link" onPress={askService} style={styles.link}>
              联系客服
            </Text>
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  body: { gap: space.xs, marginTop: space.lg, marginHorizontal: space.xl },
  reason: { flexDirection: 'row' },
  line: { lineHeight: 21 },
  fill: { flex: 1 },
  link: { color: ThemeColor },
});
