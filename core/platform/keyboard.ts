import { useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';

/** Ends editing in whichever field has the focus. */
export const dismissKeyboard = () => Keyboard.dismiss();

/** The soft keyboard's height: 0 while it is hidden, and always in a browser, which resizes the page. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);

  useEffect(() => {
    // Only iOS announces the keyboard before it moves.
    const when = Platform.OS === 'ios' ? 'Will' : 'Did';
    const shown = Keyboard.addListener(`keyboard${when}Show`, (event) =>
      setHeight(event.endCoordinates.height),
    );
    const hidden = Keyboard.addListener(`keyboard${when}Hide`, () => setHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  return height;
}

/** Android's back key hides the keyboard and leaves the field focused; this ends the editing too. */
export function useBlurOnKeyboardHide() {
  const field = useRef<TextInput>(null);

  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hidden.remove();
  }, []);

  return field;
}

/** Spread on a button beside a field: in a browser, pressing it would otherwise end the editing. */
export const keepFieldFocus =
  Platform.OS === 'web' ? { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() } : {};
