import { type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';

type Group = Pick<ScrollView, 'getScrollableNode'>;

/** The arrow keys turn a wheel under its focused entry, which would be carried out of sight. */
export function useRovingFocus(group: RefObject<Group | null>, chosen: number) {
  useEffect(() => {
    const element: HTMLElement | undefined = group.current?.getScrollableNode();
    if (!element?.contains(document.activeElement)) return;
    element.querySelectorAll<HTMLElement>('[role="radio"]')[chosen]?.focus({ preventScroll: true });
  }, [group, chosen]);
}
