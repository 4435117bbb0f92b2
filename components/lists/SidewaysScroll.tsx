import { useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useMouseDrag } from '#/core/platform/gestures/mouseDrag';

/** A short row that scrolls sideways, in a browser with the mouse too. */
export function SidewaysScroll(props: ScrollViewProps) {
  const row = useRef<ScrollView>(null);
  useMouseDrag(row, 'x');
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}
