import { createPortal } from 'react-dom';
import { Toasts } from './Toasts';

/** In the web build, modals have the `zIndex` 9999. */
const ABOVE_DIALOGS = { position: 'fixed', inset: 0, zIndex: 10000, pointerEvents: 'none' } as const;

/** Draws the toasts above every screen and dialog. Mount it once, last in the root view. */
export function ToastHost() {
  return createPortal(
    <div style={ABOVE_DIALOGS}>
      <Toasts />
    </div>,
    document.body,
  );
}
