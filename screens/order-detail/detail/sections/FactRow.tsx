import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

export const VALUE_WIDTH = 220;

/** A label, with its value at the right. */
export function FactRow({ label, note, children }: { label: string; note?: string; children: ReactNode }) {
  return (
    <View>
      <View style={styles.row}>
        <Text selectable style={[CommonStyle.text13SubTitleStyle, styles.label]}>
          {label}
        </Text>
        <View style={styles.value}>{children}</View>
      </View>
      {note ? <Text style={[CommonStyle.text12LightStyle, styles.note]}>{note}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: space.sm },
  label: { maxWidth: '50%', lineHeight: 20 },
  value: {
    flex: 1,
    maxWidth: VALUE_WIDTH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.xs,
  },
  note: { marginTop: space.xxs, lineHeight: 17, textAlign: 'right' },
});
