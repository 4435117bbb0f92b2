import type { TextInputChangeEvent } from 'react-native';

/** Phones keep the caret in its place by themselves. */
export const keepCaret = (_event: TextInputChangeEvent) => {};
