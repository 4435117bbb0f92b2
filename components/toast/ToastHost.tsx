import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useTopLayer } from '#/components/dialogs/layers';
import { Toasts, useToasts } from './Toasts';

/** Draws the toasts above every screen and dialog. Mount it once, last in the root view. */
export function ToastHost() {
  const hasToasts = useToasts().length > 0;
  const topLayer = useTopLayer();
  if (!hasToasts) return null;

  if (Platform.OS === 'ios') {
    return (
      // Laid anew over each dialog that opens.
      <FullWindowOverlay key={topLayer} unstable_accessibilityContainerViewIsModal={false}>
        <Toasts />
      </FullWindowOverlay>
    );
  }
  // Nothing can be drawn over an Android dialog's window, so the top dialog draws them itself.
  return topLayer === undefined ? <Toasts /> : null;
}
