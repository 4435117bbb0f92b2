import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';
import { useShowAboveKeyboard } from '#/components/layout/TypingScroll';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';

type Field = RefObject<TextInput | null>;

/** An Android dialog opens no keyboard for a field that gets the focus before the dialog has it. */
const FOCUS_DELAY_MS = 200;

/** Focuses a new field, late enough for Android's keyboard to open. Returns the `autoFocus` for the input itself. */
export function useAutoFocus(field: Field, autoFocus: boolean | undefined) {
  const [isDelayed] = useState(Platform.OS === 'android' && autoFocus === true);
  useDelayedEffect(() => field.current?.focus(), FOCUS_DELAY_MS, isDelayed);
  return Platform.OS === 'android' ? undefined : autoFocus;
}

/** On iOS, scrolls a field of several lines out from under the keyboard. iOS does this only for single lines. */
export function useShownWhileTyping(field: Field, multiline: boolean | undefined) {
  const showAboveKeyboard = useShowAboveKeyboard();
  const show = useEffectEvent(() => {
    if (field.current?.isFocused()) showAboveKeyboard?.(field.current);
  });
  const isLeftAlone = Platform.OS === 'ios' && multiline === true;

  useEffect(() => {
    if (!isLeftAlone) return;
    const shown = Keyboard.addListener('keyboardDidShow', () => show());
    return () => shown.remove();
  }, [isLeftAlone]);
}
