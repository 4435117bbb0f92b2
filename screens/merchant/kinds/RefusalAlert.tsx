import { StyleSheet, Text, View } from 'react-native';
import { AskServiceLine } from '#/components/dialogs/AskServiceLine';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

interface RefusalAlertProps {
  /** Shows the alert if set, even if empty. */
  reason: string | undefined;
  onClose: () => void;
}

/** Tells a user why they may not become a merchant. */
export function RefusalAlert({ reason, onClose }: RefusalAlertProps) {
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
          <AskServiceLine onLeave={onClose} style={[CommonStyle.text14SubTitleStyle, styles.line]} />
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
});
