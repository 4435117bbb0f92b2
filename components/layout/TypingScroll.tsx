import { createContext, type Ref, use, useImperativeHandle, useRef } from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, type TextInput } from 'react-native';
import { space } from '#/core/constants/theme';

const TypingContext = createContext<((field: TextInput) => void) | undefined>(undefined);

/** Scrolls the view around the caller until a field that the keyboard has covered stands above it. */
export const useShowAboveKeyboard = () => use(TypingContext);

interface TypingScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A scroll view around fields of several lines, which iOS does not bring out from under the keyboard by itself. */
export function TypingScroll({ ref, children, ...props }: TypingScrollProps) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView, []);

  function showAboveKeyboard(field: TextInput) {
    scroller.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      field.measureInWindow((_fieldX, fieldTop, _fieldWidth, fieldHeight) => {
        const keyboard = Keyboard.metrics();
        if (!keyboard || fieldTop + fieldHeight <= top + height) return;
        // The method takes the view for one that fills the screen.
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
