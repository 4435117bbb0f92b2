import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { getImageUrl } from '#/core/text/addresses';

/** A game's icon, and lines of text beside it. */
export function GameCard({ icon, children }: { icon: string | undefined; children: ReactNode }) {
  return (
    <Card style={[CommonStyle.viewRow, styles.card]}>
      <Picture uri={getImageUrl(icon)} style={styles.icon} />
      <View style={styles.lines}>{children}</View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.md },
  icon: { width: 60, height: 60, borderRadius: 14 },
  lines: { flex: 1, gap: space.xs },
});
