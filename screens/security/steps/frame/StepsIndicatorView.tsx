import { LinearGradient } from 'expo-linear-gradient';
import Check from 'lucide-react-native/icons/check';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import {
  CommonBoderGrayColor,
  CommonLightGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { StepNumber } from './stepWords';

const MARKER = 24;
/** The width of a label of four characters. Each marker is centred above its label. */
const LABEL = 4 * fontSize.note + space.xs;

/** The colours of the line between two markers: idle, in progress, done. */
const CONNECTORS = [
  [CommonBoderGrayColor, CommonBoderGrayColor],
  [ThemeColor, CommonBoderGrayColor],
  [ThemeColor, ThemeColor],
] as const;

interface Props {
  /** A short word for the subject: "手机", "邮箱", "密码". */
  businessType: string;
  /** A short word for the action: "设置", "绑定", "修改". */
  operateType: string;
  currentStep: StepNumber;
}

/** The three steps of a guarded change, at the top of each of them. */
export function StepsIndicatorView({ businessType, operateType, currentStep }: Props) {
  return (
    <View style={styles.indicator}>
      <View aria-hidden style={[CommonStyle.viewRow, styles.markers]}>
        <Marker figure={1} isDone />
        <Connector progress={currentStep > 1 ? 2 : 1} />
        <Marker figure={2} isDone={currentStep > 1} />
        <Connector progress={currentStep - 1} />
        <Marker figure={3} isDone={currentStep > 2} />
      </View>
      <View style={CommonStyle.viewRowBetween}>
        {['身份验证', operateType + businessType, '完成'].map((label, index) => (
          <Text key={label} style={[styles.label, currentStep > index && styles.reached]}>
            {label}
          </Text>
        ))}
      </View>
    </View>
  );
}

function Marker({ figure, isDone }: { figure: number; isDone: boolean }) {
  return (
    <View style={[CommonStyle.viewColumn, styles.marker, isDone && styles.done]}>
      {isDone ? (
        <Check size={14} strokeWidth={3} color={CommonWhite} />
      ) : (
        <Text style={styles.figure}>{figure}</Text>
      )}
    </View>
  );
}

function Connector({ progress }: { progress: number }) {
  return (
    <LinearGradient
      colors={CONNECTORS[progress] ?? CONNECTORS[0]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={styles.connector}
    />
  );
}

const styles = StyleSheet.create({
  indicator: { gap: space.sm, paddingTop: space.xl, paddingBottom: space.sm, paddingHorizontal: space.xxl },
  markers: { gap: space.sm, paddingHorizontal: (LABEL - MARKER) / 2 },
  marker: { width: MARKER, height: MARKER, borderRadius: radius.pill, backgroundColor: CommonBoderGrayColor },
  done: { backgroundColor: ThemeColor },
  figure: { fontSize: fontSize.note, fontWeight: '600', color: CommonWhite },
  connector: { flex: 1, height: 2, borderRadius: 1 },
  label: { width: LABEL, fontSize: fontSize.note, color: CommonLightGrayColor, textAlign: 'center' },
  reached: { color: CommonTitleGrayColor },
});
