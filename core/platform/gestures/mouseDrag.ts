import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

type Scroller = Pick<ScrollView, 'getScrollableNode'>;

/** A finger needs no help to drag a scroll view. */
export function useMouseDrag(_scroller: RefObject<Scroller | null>, _axis: 'x' | 'y') {}
