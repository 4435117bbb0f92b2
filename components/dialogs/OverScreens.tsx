import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useRaises } from './layers';

interface OverScreensProps {
  /** Keeps VoiceOver away from all that lies below. */
  isModal: boolean;
  children: ReactNode;
}

/** By then iOS has drawn what was rendered. */
const DRAWN_MS = 100;

/** The last laying of the surrounding overlay that iOS has drawn. */
const OuterLaying = createContext<number | undefined>(undefined);

/**
 * On iOS, covers every screen with a mere view, which the window holds itself. A modal would be a presented controller,
 * and iOS refuses one while another comes or goes.
 *
 * What the window is given last lies on top, so the overlay is taken out and put back whenever something has come over
 * it that belongs below: a modal route, or the overlay around it, since of two that are drawn at once the inner one is
 * given first. A view moves in this way when its parent begins or ceases to be a native view, and its content keeps all
 * but the focus.
 */
export function OverScreens({ isModal, children }: OverScreensProps) {
  const raises = useRaises();
  const laying = use(OuterLaying) ?? raises;
  const [drawn, setDrawn] = useState(laying - 1);
  // Two modals can appear before the next render, so the number itself may stay even.
  const [holder, setHolder] = useState({ laying, isNative: false });
  if (holder.laying !== laying) setHolder({ laying, isNative: !holder.isNative });

  useEffect(() => {
    const timer = setTimeout(() => setDrawn(laying), DRAWN_MS);
    return () => clearTimeout(timer);
  }, [laying]);

  return (
    // The overlay crashes when a parent hands it on to a view of its own, as one that clips and has a shadow does.
    <View collapsable={false} style={styles.anchor}>
      <View collapsable={!holder.isNative}>
        <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>
          <OuterLaying value={drawn}>{children}</OuterLaying>
        </FullWindowOverlay>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ anchor: { position: 'absolute' } });
