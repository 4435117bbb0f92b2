import { type ReactNode, useId, useLayoutEffect, useState } from 'react';
import { Modal, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { Toasts } from '#/components/toast/Toasts';
import { addLayer, hasOpenLayer, useTopLayer } from './layers';

interface LayerProps {
  label: string;
  isLeaving: boolean;
  /** An Android modal keeps the back key to itself, so it is heard here. */
  onBack: () => void;
  children: ReactNode;
}

/** A transparent window over the whole app, for as long as it is mounted. */
export function Layer({ onBack, children }: LayerProps) {
  const id = useId();
  const isTop = useTopLayer() === id;
  // iOS refuses to present a modal beside one that is open or still leaving.
  const [isStacked] = useState(hasOpenLayer);
  useLayoutEffect(() => addLayer(id), [id]);

  if (Platform.OS === 'ios' && isStacked) return <FullWindowOverlay>{children}</FullWindowOverlay>;

  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      {children}
      {Platform.OS === 'android' && isTop && <Toasts />}
    </Modal>
  );
}
