import { StyleSheet, Text, View } from 'react-native';
import { CheckMark } from '#/components/controls/CheckMark';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBoderGrayColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

const DOT = 22;
const STEP_WIDTH = 96;

export function StepIndicator({ isApplied }: { isApplied: boolean }) {
  return (
    <View style={styles.steps}>
      <Step label="验证身份信息" isReached />
      <View style={styles.connector}>
        <View style={[styles.progress, { width: isApplied ? '100%' : '50%' }]} />
      </View>
      <Step label="下载交易证明" isReached={isApplied} />
    </View>
  );
}

function Step({ label, isReached }: { label: string; isReached: boolean }) {
  return (
    <View style={styles.step}>
      <CheckMark checked={isReached} size={DOT} />
      <Text style={isReached ? CommonStyle.text14DefaultStyle : CommonStyle.text14LightStyle}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  steps: {
    flexDirection: 'row',
    paddingHorizontal: space.xxl,
    paddingTop: space.xl,
    paddingBottom: space.md,
  },
  step: { width: STEP_WIDTH, alignItems: 'center', gap: space.sm },
  connector: {
    flex: 1,
    height: 2,
    marginTop: DOT / 2 - 1,
    // Overlaps the blank sides of the steps, so that the line almost reaches their dots.
    marginHorizontal: space.sm - (STEP_WIDTH - DOT) / 2,
    backgroundColor: CommonBoderGrayColor,
  },
  progress: { height: 2, backgroundColor: ThemeColor },
});
