import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonFF3636, CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { rowStyles } from './rowStyles';

const ARROWS = { up: ChevronUp, down: ChevronDown, right: ChevronRight };

export function Arrow({
  to,
  size = 16,
  color = CommonLightGrayColor,
}: {
  to: keyof typeof ARROWS;
  size?: number;
  color?: string;
}) {
  const Icon = ARROWS[to];
  return (
    <View aria-hidden>
      <Icon size={size} color={color} strokeWidth={1.8} />
    </View>
  );
}

interface RowLabelProps {
  title?: string;
  /** Stands between the title and the marker. */
  suffix?: ReactNode;
  isRequired?: boolean | number;
  /** Shows the tips icon. */
  onTips?: (() => void) | false;
  finding?: FieldCheckResult;
  lines?: number;
  titleStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A row's title with its red marker, tips icon and finding. */
export function RowLabel({
  title = '',
  suffix,
  isRequired,
  onTips,
  finding,
  lines = 2,
  titleStyle,
  children,
}: RowLabelProps) {
  return (
    <View style={styles.label}>
      <Text numberOfLines={lines} style={[rowStyles.text, styles.title, titleStyle]}>
        {title}
      </Text>
      {suffix}
      {isRequired ? <Text style={styles.marker}>{' *'}</Text> : null}
      {children}
      {onTips && (
        <Touchable label={`${title}说明`} hitSlop={10} onPress={onTips} style={styles.tips}>
          <CircleQuestionMark size={13} color={CommonLightGrayColor} />
        </Touchable>
      )}
      {finding && (
        <Text role="alert" numberOfLines={2} style={styles.finding}>
          {finding.error}
        </Text>
      )}
    </View>
  );
}

/** Lies over a row that must not be touched. */
export const Veil = () => <View style={[StyleSheet.absoluteFill, styles.veil]} />;

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  title: { maxWidth: 125, flexShrink: 1 },
  marker: { fontSize: fontSize.body, color: CommonFF3636 },
  tips: { padding: space.xs },
  finding: { maxWidth: 60, marginLeft: space.xs, fontSize: fontSize.caption, color: CommonFF3636 },
  veil: { backgroundColor: 'rgba(255,255,255,0.6)' },
});
