import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemeColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { hasNativeDriver, space } from '#/core/constants/theme';

interface TintedScrollProps {
  /** How far the page has scrolled once the strip is opaque. */
  tintedAt?: number;
  /** Keeps the reader's place for a page that is mounted anew. */
  place?: { get(): number; set(offset: number): void };
  children: ReactNode;
}

/** Scrolls under the floating header, whose strip turns orange as the banner leaves. */
export function TintedScroll({ tintedAt = topBarHeight, place, children }: TintedScrollProps) {
  const { top } = useSafeAreaInsets();
  const [start] = useState(() => place?.get() ?? 0);
  const [offset] = useState(() => new Animated.Value(start));
  const scroller = useRef<ScrollView>(null);
  // A browser knows no `contentOffset`.
  useLayoutEffect(() => scroller.current?.scrollTo({ y: start, animated: false }), [start]);
  const opacity = offset.interpolate({
    inputRange: [0, tintedAt],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });

  return (
    <>
      <Animated.ScrollView
        ref={scroller}
        contentOffset={{ x: 0, y: start }}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={15}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
            place?.set(nativeEvent.contentOffset.y),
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
