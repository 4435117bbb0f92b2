import type { ReactNode, Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

export interface Measured {
  /** `useScrollSpy` measures the section through it. */
  ref: Ref<View>;
}

export function Section({ ref, title, children }: Measured & { title: string; children: ReactNode }) {
  return (
    <View ref={ref} collapsable={false} style={styles.box}>
      <View style={styles.head}>
        <View style={styles.mark} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: space.md,
    marginTop: space.md,
    marginHorizontal: space.md,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: space.xxs },
  mark: { width: 3, height: 14, borderRadius: radius.pill, backgroundColor: ThemeColor },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor },
});
