import { StyleSheet, Text, View } from 'react-native';
import { InputRow } from '#/components/inputs/InputRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { strengthOf } from './strength';

const LEVELS = [
  { name: '弱', color: '#F5533D' },
  { name: '中', color: '#FFA40D' },
  { name: '强', color: '#15CE9A' },
];

interface PwdStrengthIndicatorProps {
  title: string;
  inputPwd?: string;
  /** The row is half faded if this is false. */
  active: boolean;
}

/** Rates a password as it is typed. */
export function PwdStrengthIndicator({ title, inputPwd, active }: PwdStrengthIndicatorProps) {
  const strength = strengthOf(inputPwd);
  return (
    <InputRow title={title} style={!active && styles.inactive}>
      <View
        role="meter"
        aria-label={title}
        aria-valuemin={0}
        aria-valuemax={LEVELS.length}
        aria-valuenow={strength}
        aria-valuetext={LEVELS[strength - 1]?.name ?? ''}
        style={styles.levels}
      >
        {LEVELS.map(({ name, color }, index) => (
          <View key={name} style={styles.level}>
            <View style={[styles.segment, index < strength && { backgroundColor: color }]} />
            <Text style={CommonStyle.text12LightStyle}>{name}</Text>
          </View>
        ))}
      </View>
    </InputRow>
  );
}

const styles = StyleSheet.create({
  inactive: { opacity: 0.5 },
  levels: { flex: 1, flexDirection: 'row', gap: space.xxs },
  level: { flex: 1, gap: space.xs, alignItems: 'center' },
  segment: {
    alignSelf: 'stretch',
    height: 4,
    borderRadius: radius.pill,
    backgroundColor: CommonPlateGrayColor,
  },
});
