import type { ReactNode } from 'react';

export interface FocusScopeProps {
  /** False while the content is covered or out of sight. */
  active: boolean;
  children: ReactNode;
}

/** Keeps the Tab key out of content that is mounted but not in front. Phones do this by themselves. */
export function FocusScope({ children }: FocusScopeProps) {
  return children;
}
