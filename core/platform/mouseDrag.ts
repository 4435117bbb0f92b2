import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** A finger needs no help to drag a scroll view. */
export function useMouseDrag(_scroller: RefObject<ScrollView | null>, _axis: 'x' | 'y') {}
