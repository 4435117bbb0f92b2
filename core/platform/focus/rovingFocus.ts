import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

type Group = Pick<ScrollView, 'getScrollableNode'>;

/** Keeps the keyboard's focus on a group's chosen control. Only a browser has such a focus. */
export function useRovingFocus(_group: RefObject<Group | null>, _chosen: number) {}
