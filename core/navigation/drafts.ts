import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';

const forms = new Set<{ key: string; isBegun(): boolean }>();

export const holdsDraft = (route: { key: string }) =>
  [...forms].some(({ key, isBegun }) => key === route.key && isBegun());

/**
 * Marks the surrounding screen as a form. Once the user has begun to fill it in, only a navigation that they asked for
 * closes it.
 */
export function useHoldsDraft(isBegun = () => true) {
  const key = use(NavigationRouteContext)?.key;
  const isBegunNow = useStableCallback(isBegun);
  useEffect(() => {
    if (!key) return;
    const form = { key, isBegun: isBegunNow };
    forms.add(form);
    return () => void forms.delete(form);
  }, [key, isBegunNow]);
}
