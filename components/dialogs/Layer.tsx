import { type Context, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { AccessibilityInfo, Modal, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Toasts, useToasts } from '#/components/toast/Toasts';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { addLayer, takePlace, useTopLayer } from './layers';
import { OverScreens } from './OverScreens';

interface LayerProps {
  label: string;
  isLeaving: boolean;
  /** An Android modal keeps the back key to itself, so it is heard here. */
  onBack: () => void;
  children: ReactNode;
}

/** A transparent window over the whole app, for as long as it is mounted. The top one also holds the toasts. */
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

/** Tells a list that it lies in a scroll view. The types leave it out. */
const { Context: OuterScroll } = ScrollView as unknown as { Context: Context<null> };

const takeTouch = () => true;

/**
 * What a modal does by itself: takes the keyboard from the page, and keeps the touches that nothing in it wants, and its
 * lists, from the views that it is written in.
 */
function Surface({ children }: { children: ReactNode }) {
  // Before a field of the dialog gets the focus.
  useLayoutEffect(dismissKeyboard, []);
  return (
    <OuterScroll value={null}>
      <View onStartShouldSetResponder={takeTouch} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </OuterScroll>
  );
}

/** VoiceOver reads what an overlay holds by itself only as that opens. */
function SpokenToasts() {
  const { id, content } = useToasts().at(-1) ?? {};
  useEffect(() => {
    if (id !== undefined && content) AccessibilityInfo.announceForAccessibility(content);
  }, [id, content]);
  return <Toasts />;
}
