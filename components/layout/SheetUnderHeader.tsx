import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { goodsGradient, radius } from '#/core/constants/theme';

/** An orange band behind the floating header. Below it, a white sheet with round corners holds the rest of the page. */
export function SheetUnderHeader({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <LinearGradient
        colors={goodsGradient}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={{ height: top + topBarHeight + radius.lg }}
      />
      <View style={styles.sheet}>{children}</View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    marginTop: -radius.lg,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: CommonWhite,
  },
});
