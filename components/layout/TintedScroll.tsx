import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemeColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { hasNativeDriver, space } from '#/core/constants/theme';

interface TintedScrollProps {
  /** The scroll distance at which the header's strip is opaque. */
  tintedAt?: number;
  children: ReactNode;
}

/** Scrolls under the floating header, whose strip turns orange as the banner leaves. */
export function TintedScroll({ tintedAt = topBarHeight, children }: TintedScrollProps) {
  const { top } = useSafeAreaInsets();
  const [offset] = useState(() => new Animated.Value(0));
  const opacity = offset.interpolate({
    inputRange: [0, tintedAt],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });

  return (
    <>
      <Animated.ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={15}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
        })}
        contentContainerStyle={styles.content}
      >
        {children}
      </Animated.ScrollView>
      <Animated.View style={[styles.tint, { height: top + topBarHeight, opacity }]} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: space.md },
  tint: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: ThemeColor,
    pointerEvents: 'none',
  },
});
