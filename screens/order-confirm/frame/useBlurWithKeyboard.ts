import { useEffect, useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';

/** The ref of a field whose editing ends when the keyboard hides. Android would leave it focused. */
export function useBlurWithKeyboard() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => {
      if (field.current?.isFocused()) field.current.blur();
    });
    return () => hiding.remove();
  }, []);
  return field;
}
