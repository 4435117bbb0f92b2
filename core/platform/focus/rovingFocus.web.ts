import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollView } from 'react-native';

type Group = Pick<ScrollView, 'getScrollableNode'>;

const STEPS: Record<string, -1 | 1> = { ArrowUp: -1, ArrowDown: 1 };

const choicesIn = (element: HTMLElement) => element.querySelectorAll<HTMLElement>('[role="radio"]');

export function useRovingFocus(group: RefObject<Group | null>, chosen: number) {
  // A browser would scroll the wheel instead, and lose a press that comes while it still turns.
  const turn = useEffectEvent((event: KeyboardEvent, element: HTMLElement) => {
    const step = STEPS[event.key];
    if (!step || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    choicesIn(element)[chosen + step]?.click();
  });

  useEffect(() => {
    const element: HTMLElement | undefined = group.current?.getScrollableNode();
    if (!element) return;
    const onKey = (event: KeyboardEvent) => turn(event, element);
    // Controls stop their key events from bubbling.
    element.addEventListener('keydown', onKey, { capture: true });
    return () => element.removeEventListener('keydown', onKey, { capture: true });
  }, [group]);

  // Keep the focus on the chosen entry: the one that had it turns out of sight.
  useEffect(() => {
    const element: HTMLElement | undefined = group.current?.getScrollableNode();
    if (element?.contains(document.activeElement)) choicesIn(element)[chosen]?.focus({ preventScroll: true });
  }, [group, chosen]);
}
