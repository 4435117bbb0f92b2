import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

/** The title above a section's rows, with the section's controls at its right end. */
export function SectionTitle({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.line}>
      <Text role="heading" style={CommonStyle.text12LightStyle}>
        {title}
      </Text>
      <View style={styles.actions}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: space.md,
  },
  actions: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
