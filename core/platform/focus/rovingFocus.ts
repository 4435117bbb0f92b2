import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

type Group = Pick<ScrollView, 'getScrollableNode'>;

/** Lets the arrow keys turn a wheel, and keeps the focus on the wheel's chosen entry. Phones have no such focus. */
export function useRovingFocus(_group: RefObject<Group | null>, _chosen: number) {}
