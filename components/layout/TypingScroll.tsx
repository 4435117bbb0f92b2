import { createContext, type Ref, use, useImperativeHandle, useRef } from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, type TextInput } from 'react-native';
import { space } from '#/core/constants/theme';

const TypingContext = createContext<((field: TextInput) => void) | undefined>(undefined);

/** Returns the function that scrolls the surrounding view until a field that the keyboard covers is above it. */
export const useShowAboveKeyboard = () => use(TypingContext);

interface TypingScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A scroll view for fields of several lines. Scrolls them out from under the keyboard, since iOS doesn't. */
export function TypingScroll({ ref, children, ...props }: TypingScrollProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView, []);

  function showAboveKeyboard(field: TextInput) {
    scroller.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      field.measureInWindow((_fieldX, fieldTop, _fieldWidth, fieldHeight) => {
        const keyboard = Keyboard.metrics();
        if (!keyboard || fieldTop + fieldHeight <= top + height) return;
        // React Native's method assumes that the view fills the screen. This offset corrects that.
        const offset = keyboard.screenY - height + space.md;
        scroller.current?.scrollResponderScrollNativeHandleToKeyboard(field, offset, true);
      }),
    );
  }

  return (
    <ScrollView {...props} ref={scroller}>
      <TypingContext value={showAboveKeyboard}>{children}</TypingContext>
    </ScrollView>
  );
}
