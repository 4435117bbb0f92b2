import type { TextInputChangeEvent } from 'react-native';

/** Keeps the caret in its place. When the parent corrects typed text, a browser moves the caret to the end. */
export function keepCaret(event: TextInputChangeEvent) {
  const field: unknown = event.target;
  if (!(field instanceof HTMLInputElement)) return;
  const { value: typed, selectionEnd } = field;
  if (selectionEnd === null) return;
  const behind = typed.length - selectionEnd;
  // React sets the corrected text only after the event.
  queueMicrotask(() => {
    if (field.value === typed) return;
    const caret = Math.max(0, field.value.length - behind);
    field.setSelectionRange(caret, caret);
  });
}
