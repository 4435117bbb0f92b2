/*
 * Lays a diagonal gradient with two faint decorations behind the caller's children. The safe
 * area's top inset and the header's height become padding, so the colour fills the space under the
 * header while the children start below it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';

/** The orange background behind the state of an order or a case. It reaches up under the transparent header. */
export function StateBand({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { top } = useSafeAreaInsets();

  // `style` comes last, so a caller can override what is set here. One that passes its own
  // `paddingTop` loses the room for the header. The decorations come before the children and so
  // stay beneath them.
  return (
    <LinearGradient
      colors={['#F2600C', ThemeColor, '#FF9D2E']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.band, { paddingTop: top + topBarHeight }, style]}
    >
      <View aria-hidden style={styles.halo} />
      <View aria-hidden style={styles.shield}>
        <ShieldCheck size={132} color={CommonWhite} strokeWidth={1.2} />
      </View>
      {children}
    </LinearGradient>
  );
}

/**
 * The halo and the shield reach past the edges, and `overflow` crops them: of the halo's 230 by
 * 230, 160 by 120 remains. Its radius is half its size, which keeps it a circle.
 */
const styles = StyleSheet.create({
  band: { overflow: 'hidden' },
  halo: {
    position: 'absolute',
    top: -110,
    left: -70,
    width: 230,
    height: 230,
    borderRadius: 115,
    backgroundColor: 'rgba(255,255,255,0.07)',
  },
  shield: { position: 'absolute', right: -14, bottom: 6, opacity: 0.13, transform: [{ rotate: '12deg' }] },
});
