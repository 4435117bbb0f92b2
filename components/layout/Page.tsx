import { type ReactNode, useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '#/components/layout/AboveKeyboard';
import { TypingScroll } from '#/components/layout/TypingScroll';
import { CommonF7F8FC } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { topInWindow } from '#/core/platform/topInWindow';

interface PageProps {
  /** Puts the children in a scroll view. Leave it off around a list. */
  scroll?: boolean;
  /** A tap beside a field leaves the keyboard open, but a drag closes it. */
  keepsKeyboard?: boolean;
  /** Stay in place above and below what scrolls. */
  header?: ReactNode;
  footer?: ReactNode;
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
          <TypingScroll
            keyboardShouldPersistTaps={keepsKeyboard ? 'always' : 'handled'}
            keyboardDismissMode={keepsKeyboard && Platform.OS !== 'web' ? 'on-drag' : 'none'}
            contentContainerStyle={[{ paddingBottom: space.md + (footer ? 0 : bottom) }, contentStyle]}
          >
            {children}
          </TypingScroll>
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
