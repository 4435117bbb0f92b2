import type { ReactNode } from 'react';

/** Nothing to do: only iOS needs the workarounds of `PresentedScreen.tsx`. */
export const PresentedScreen = ({ children }: { children: ReactNode }) => children;
