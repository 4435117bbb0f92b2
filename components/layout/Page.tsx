import { type ReactNode, useRef, useState } from 'react';
import { Platform, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '#/components/layout/AboveKeyboard';
import { PullToRefresh } from '#/components/lists/PullToRefresh';
import { CommonF7F8FC } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { topInWindow } from '#/core/platform/topInWindow';

interface PageProps {
  /** Puts the children in a scroll view. Leave it off around a list. */
  scroll?: boolean;
  /** Taps beside the fields leave the keyboard up; dragging takes it away. */
  keepsKeyboard?: boolean;
  /** Stay in place above and below what scrolls. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Lets a scrolling page be pulled; the result of `useLoad` fits. */
  pull?: { refreshing: boolean; refresh: () => unknown };
  background?: string;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A screen's body: the background, and a footer that stays above the keyboard. */
export function Page({
  scroll,
  keepsKeyboard = false,
  header,
  footer,
  pull,
  background = CommonF7F8FC,
  contentStyle,
  children,
}: PageProps) {
  const { bottom } = useSafeAreaInsets();
  const page = useRef<View>(null);
  const [top, setTop] = useState(0);
  const measure = () => page.current && topInWindow(page.current, setTop);

  return (
    <View
      ref={page}
      onLayout={Platform.OS === 'web' ? undefined : measure}
      style={[styles.fill, { backgroundColor: background }]}
    >
      <AboveKeyboard top={top} style={styles.fill}>
        {header}
        {scroll ? (
          <ScrollView
            keyboardShouldPersistTaps={keepsKeyboard ? 'always' : 'handled'}
            keyboardDismissMode={keepsKeyboard && Platform.OS !== 'web' ? 'on-drag' : 'none'}
            refreshControl={pull && <PullToRefresh refreshing={pull.refreshing} onRefresh={pull.refresh} />}
            contentContainerStyle={[{ paddingBottom: space.md + (footer ? 0 : bottom) }, contentStyle]}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={[styles.fill, contentStyle]}>{children}</View>
        )}
        {footer}
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
