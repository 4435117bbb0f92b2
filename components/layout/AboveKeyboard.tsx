import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { useKeyboardHeight } from '#/core/platform/keyboard';

interface AboveKeyboardProps {
  /**
   * The distance from the window's top to the parent view. Needed because the keyboard's position is measured in the
   * window.
   */
  top?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Ends at the top of the keyboard while the keyboard is open. */
export function AboveKeyboard({ top, style, children }: AboveKeyboardProps) {
  const isOpen = useKeyboardHeight() > 0;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // Android reports a closing keyboard slightly above the window's bottom edge, and a gap would stay there.
      enabled={Platform.OS === 'android' ? isOpen : undefined}
      keyboardVerticalOffset={top}
      style={style}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
