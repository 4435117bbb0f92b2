import { createContext } from 'react';
import { createEmitter } from '#/core/events/createEmitter';

export const createPageMoves = () => createEmitter<{ moved: undefined }>();

/** The goods page says here that it has been scrolled, or has grown or shrunk. */
export const PageMoves = createContext(createPageMoves());
