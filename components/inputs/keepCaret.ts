import type { TextInputChangeEvent } from 'react-native';

/** Does nothing, since phones keep the caret in its place by themselves. */
export const keepCaret = (_event: TextInputChangeEvent) => {};
