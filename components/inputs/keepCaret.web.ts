import type { TextInputChangeEvent } from 'react-native';

/**
 * Where the owner of a field keeps another text than was typed, a browser sends the caret to its end, and what is typed
 * next lands there.
 */
export function keepCaret(event: TextInputChangeEvent) {
  const field: unknown = event.target;
  if (!(field instanceof HTMLInputElement)) return;
  const { value: typed, selectionEnd } = field;
  if (selectionEnd === null) return;
  const behind = typed.length - selectionEnd;
  // The owner's text stands in the field once the event is over.
  queueMicrotask(() => {
    if (field.value === typed) return;
    const caret = Math.max(0, field.value.length - behind);
    field.setSelectionRange(caret, caret);
  });
}
