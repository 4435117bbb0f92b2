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
export type Direction = keyof typeof ARROWS;

export function Arrow({
  to,
  size = 16,
  color = CommonLightGrayColor,
}: {
  to: Direction;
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

export interface RowLabelProps {
  title?: string;
  /** Stands between the title and the marker. */
  suffix?: ReactNode;
  isRequired?: boolean | number;
  /** Says that several options may be chosen. */
  isMultiple?: boolean;
  /** Shows the tips icon. */
  onTips?: (() => void) | false;
  finding?: FieldCheckResult;
  lines?: number;
  /** The title's width, for rows whose values are aligned. */
  width?: number;
  titleStyle?: StyleProp<TextStyle>;
}

/** A row's title with its red marker, its tips icon and a check's finding. */
export function RowLabel({
  title = '',
  suffix,
  isRequired,
  isMultiple,
  onTips,
  finding,
  lines = 2,
  width,
  titleStyle,
}: RowLabelProps) {
  return (
    <View style={[styles.label, width !== undefined && { width, flexShrink: 0 }]}>
      <Text numberOfLines={lines} style={[rowStyles.text, styles.title, titleStyle]}>
        {title}
      </Text>
      {suffix}
      {isRequired ? <Text style={styles.marker}>{' *'}</Text> : null}
      {isMultiple && <Text style={styles.multiple}>{' 可多选'}</Text>}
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

/** Covers a row: greys it out, and blocks touches. */
export const Veil = () => <View style={[StyleSheet.absoluteFill, styles.veil]} />;

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  title: { maxWidth: 125, flexShrink: 1 },
  marker: { fontSize: fontSize.body, color: CommonFF3636 },
  multiple: { fontSize: fontSize.caption, color: CommonFF3636 },
  tips: { padding: space.xs },
  finding: { maxWidth: 60, marginLeft: space.xs, fontSize: fontSize.caption, color: CommonFF3636 },
  veil: { backgroundColor: 'rgba(255,255,255,0.6)' },
});
