import { useId } from 'react';
import { Platform } from 'react-native';

/**
 * Lets a screen reader say a button's value after its name. Spread `control` on the button, and `text` on what shows
 * the value. In a browser a button has no value, so that text describes the button.
 */
export function useSpokenValue(value: string | undefined) {
  const id = useId();
  return Platform.OS === 'web'
    ? { control: { 'aria-describedby': id }, text: { id } }
    : { control: { 'aria-valuetext': value }, text: {} };
}
