import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useRaises } from './layers';

interface OverScreensProps {
  /** Keeps VoiceOver away from everything below. */
  isModal: boolean;
  children: ReactNode;
}

/** After this time iOS has drawn what was rendered. */
const DRAWN_MS = 100;

/**
 * The value of `useRaises` with which iOS last drew the surrounding overlay. An inner overlay waits for this, so that
 * it is added after the outer one.
 */
const OuterRaise = createContext<number | undefined>(undefined);

/**
 * On iOS, covers every screen with a plain view that the window holds itself. Not with a modal: iOS refuses to present
 * a modal while another opens or closes.
 *
 * The view that was added to the window last lies on top. So the overlay is removed and added again when something that
 * belongs below it was added later. That can be a modal route, or the overlay around this one: if both are drawn at
 * once, the inner one is added first.
 *
 * To add the overlay again, its parent becomes a native view, or ceases to be one. The overlay's content keeps
 * everything but the focus.
 */
export function OverScreens({ isModal, children }: OverScreensProps) {
  const raises = useRaises();
  const raise = use(OuterRaise) ?? raises;
  const [drawn, setDrawn] = useState(raise - 1);
  // Toggle a flag at each change. Whether `raise` is even would not do: two modals can appear before the next render.
  const [holder, setHolder] = useState({ raise, isNative: false });
  if (holder.raise !== raise) setHolder({ raise, isNative: !holder.isNative });

  useEffect(() => {
    const timer = setTimeout(() => setDrawn(raise), DRAWN_MS);
    return () => clearTimeout(timer);
  }, [raise]);

  return (
    // Keep this view around the overlay's parent. The overlay crashes if its parent moves it into an inner view, as a
    // parent that clips and has a shadow does.
    <View collapsable={false} style={styles.anchor}>
      <View collapsable={!holder.isNative}>
        <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>
          <OuterRaise value={drawn}>{children}</OuterRaise>
        </FullWindowOverlay>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ anchor: { position: 'absolute' } });
