import { Platform } from 'react-native';
import { useTopLayer } from '#/components/dialogs/layers';
import { OverScreens } from '#/components/dialogs/OverScreens';
import { Toasts, useToasts } from './Toasts';

/** Draws the toasts above every screen. Mount it once, last in the root view. */
export function ToastHost() {
  const hasToasts = useToasts().length > 0;
  const isBelowDialog = useTopLayer() !== undefined;
  // Nothing can be drawn over a dialog's window, so the top dialog draws them itself.
  if (!hasToasts || isBelowDialog) return null;

  if (Platform.OS !== 'ios') return <Toasts />;
  return (
    <OverScreens isModal={false}>
      <Toasts />
    </OverScreens>
  );
}
