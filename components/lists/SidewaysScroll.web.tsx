/*
 * Draws a horizontal scroll view and, once it has mounted and its ref is set, hands its DOM node
 * to `scrollByMouseDrag`.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { scrollByMouseDrag } from '#/core/platform/mouseDrag.web';

export function SidewaysScroll(props: ScrollViewProps) {
  const row = useRef<ScrollView>(null);
  useEffect(() => scrollByMouseDrag(row.current?.getScrollableNode()), []);
  return <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} {...props} />;
}
