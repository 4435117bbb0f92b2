import type { ReactNode } from 'react';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { FocusScope } from '#/core/platform/focus/FocusScope';

/** Other tabs, and a screen under a sheet, stay drawn; only the screen on top takes the keyboard. */
export function ScreenFocusScope({ children }: { children: ReactNode }) {
  return <FocusScope active={useScreenFocused()}>{children}</FocusScope>;
}
