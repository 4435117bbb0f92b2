import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CountBadge } from '#/components/layout/CountBadge';
import { Common333333, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

export function Section({
  title,
  pill,
  children,
}: {
  title?: string;
  pill?: ReactNode;
  children: ReactNode;
}) {
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <View style={styles.head}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {pill}
      </View>
      {children}
    </View>
  );
}

/** Four cells to a line. */
export function CellGrid({ children }: { children: ReactNode }) {
  return <View style={styles.grid}>{children}</View>;
}

interface CellProps {
  label: string;
  icon: ReactNode;
  count?: number;
  onPress(): void;
}

export function Cell({ label, icon, count = 0, onPress }: CellProps) {
  return (
    <Touchable label={count > 0 ? `${label} ${count}` : label} onPress={onPress} style={styles.cell}>
      <View>
        {icon}
        <CountBadge count={count} style={styles.badge} />
      </View>
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { borderRadius: 14, backgroundColor: CommonWhite, overflow: 'hidden' },
  head: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: space.xs,
    paddingHorizontal: 14,
  },
  title: { flexShrink: 1, fontSize: fontSize.label, fontWeight: '700', color: CommonTitleGrayColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 6 },
  cell: { width: '25%', alignItems: 'center', gap: 6, paddingVertical: 9 },
  badge: { position: 'absolute', top: -5, left: 19, boxShadow: `0 0 0 1.5px ${CommonWhite}` },
  label: { fontSize: fontSize.caption, color: Common333333 },
});
