import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { radius, space } from '#/core/constants/theme';

interface CategoryRowProps {
  icon: string | undefined;
  route: string;
  /** The fee as text, with its unit. */
  fee?: string;
  /** The category's buttons, or the state of its application. */
  children?: ReactNode;
}

/** The service fee for any category that is applied for. */
export const USUAL_FEE = '20.00元';

/** A merchant's business category: a game's server and a goods type. */
export function CategoryRow({ icon, route, fee, children }: CategoryRowProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <Picture uri={smallRendition(icon)} style={styles.icon} />
      <View style={styles.facts}>
        <Text style={[CommonStyle.text14DefaultStyle, styles.route]}>{route}</Text>
        {fee !== undefined && <Text style={CommonStyle.text12LightStyle}>{`技术服务费 ${fee}`}</Text>}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.md, paddingHorizontal: space.md, paddingVertical: space.md },
  icon: { width: 44, height: 44, borderRadius: radius.md },
  facts: { flex: 1, gap: space.xs },
  route: { lineHeight: 20 },
});
