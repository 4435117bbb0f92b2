import type { ReactNode } from 'react';

export interface FocusScopeProps {
  /** False while the content is covered or out of sight. */
  active: boolean;
  children: ReactNode;
}

/** Keeps the Tab key out of what is mounted but not in front. A phone's views see to that themselves. */
export function FocusScope({ children }: FocusScopeProps) {
  return children;
}
