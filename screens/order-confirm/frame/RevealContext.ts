import { createContext } from 'react';
import type { View } from 'react-native';

/** Scrolls the page to the point that lies `offset` below the top of one of its views. */
export const RevealContext = createContext<((view: View, offset: number) => void) | undefined>(undefined);
