import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { useKeyboardHeight } from '#/core/platform/keyboard';

interface AboveKeyboardProps {
  /** Where its parent begins in the window, in whose coordinates the keyboard is reported. */
  top?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Ends where the keyboard begins, for as long as there is one. */
export function AboveKeyboard({ top, style, children }: AboveKeyboardProps) {
  const isOpen = useKeyboardHeight() > 0;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // As it closes, Android reports it some way above the window's foot, and a gap would stay there.
      enabled={Platform.OS === 'android' ? isOpen : undefined}
      keyboardVerticalOffset={top}
      style={style}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
