import { type Context, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { AccessibilityInfo, Modal, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Toasts, useToasts } from '#/components/toast/Toasts';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { addLayer, takePlace, useTopLayer } from './layers';
import { OverScreens } from './OverScreens';

interface LayerProps {
  /** Used only by `Layer.web.tsx`, as is `isLeaving`. */
  label: string;
  isLeaving: boolean;
  /** Called by the back key on Android, where a modal keeps that key from `useBackKey`. */
  onBack: () => void;
  children: ReactNode;
}

/** A transparent window over the whole app while it is mounted. The top layer also shows the toasts. */
export function Layer({ onBack, children }: LayerProps) {
  const [place] = useState(takePlace);
  const isTop = useTopLayer() === place;
  useLayoutEffect(() => addLayer(place), [place]);

  if (Platform.OS === 'ios') {
    return (
      <OverScreens isModal={isTop}>
        <Surface>
          {children}
          {isTop && <SpokenToasts />}
        </Surface>
      </OverScreens>
    );
  }
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      {children}
      {isTop && <Toasts />}
    </Modal>
  );
}

/** The context that tells a list that it lies in a scroll view. React Native's types leave it out. */
const { Context: OuterScroll } = ScrollView as unknown as { Context: Context<null> };

const takeTouch = () => true;

/**
 * Does what a `Modal` does by itself. Closes the page's keyboard. Keeps unused touches from the views around it. Hides
 * the page's scroll view from the lists inside.
 */
function Surface({ children }: { children: ReactNode }) {
  // A layout effect, so that the keyboard closes before a field of the dialog gets the focus.
  useLayoutEffect(dismissKeyboard, []);
  return (
    <OuterScroll value={null}>
      <View onStartShouldSetResponder={takeTouch} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </OuterScroll>
  );
}

/** Announces new toasts, since VoiceOver reads an overlay's content by itself only when the overlay opens. */
function SpokenToasts() {
  const { id, content } = useToasts().at(-1) ?? {};
  useEffect(() => {
    if (id !== undefined && content) AccessibilityInfo.announceForAccessibility(content);
  }, [id, content]);
  return <Toasts />;
}
