import { createContext } from 'react';
import { createEmitter } from '#/core/events/createEmitter';

export const createPageMoves = () => createEmitter<{ moved: undefined }>();

/** Emits an event whenever the goods page has been scrolled or its height has changed. */
export const PageMoves = createContext(createPageMoves());
