import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';
import { useShowAboveKeyboard } from '#/components/layout/TypingScroll';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';

type Field = RefObject<TextInput | null>;

/** An Android dialog opens no keyboard for a field that gets the focus before the dialog has it. */
const FOCUS_DELAY_MS = 200;

/** Gives a new field the focus, in time for the keyboard. Returns what the input itself is to do about it. */
export function useAutoFocus(field: Field, autoFocus: boolean | undefined) {
  const [isDelayed] = useState(Platform.OS === 'android' && autoFocus === true);
  useDelayedEffect(() => field.current?.focus(), FOCUS_DELAY_MS, isDelayed);
  return Platform.OS === 'android' ? undefined : autoFocus;
}

/** On iOS, brings a field of several lines out from under the keyboard. It does so itself for one of a single line. */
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
