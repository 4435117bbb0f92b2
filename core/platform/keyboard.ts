import { useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, type TextInput, type TextInputProps } from 'react-native';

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

/**
 * The key code while an input method composes. In Safari, nothing else identifies the Enter that ends the composition.
 */
const COMPOSING = 229;

/** In a browser, whether the key belongs to an input method, and so to no button. */
export const isComposing = (event: Pick<KeyboardEvent, 'isComposing' | 'keyCode'>) =>
  event.isComposing || event.keyCode === COMPOSING;

/**
 * Spread this on a field of several lines whose return key sends. On a phone, sending also leaves the field, which
 * hides the keyboard. In a browser, the user can go on typing.
 */
export const sendOnReturn = (
  send: () => void,
): Pick<TextInputProps, 'onKeyPress' | 'onSubmitEditing' | 'blurOnSubmit'> =>
  Platform.OS === 'web'
    ? {
        onKeyPress(event) {
          const pressed = event.nativeEvent as unknown as KeyboardEvent;
          if (pressed.key !== 'Enter' || pressed.shiftKey || isComposing(pressed)) return;
          event.preventDefault();
          send();
        },
      }
    : { onSubmitEditing: send, blurOnSubmit: true };
