import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { type StatusBarLook, SystemStatusBar } from '#/core/platform/appearance/SystemStatusBar';

/** A status-bar setting that holds only while its screen has the focus. */
export function FocusAwareStatusBar(look: StatusBarLook) {
  return useScreenFocused() ? <SystemStatusBar {...look} /> : null;
}
