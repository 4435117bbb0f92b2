import type { ReactNode } from 'react';

/** Only iOS presents screens in a way of its own. */
export const PresentedScreen = ({ children }: { children: ReactNode }) => children;
