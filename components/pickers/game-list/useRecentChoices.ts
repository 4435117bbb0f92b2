import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type RecentGameChoice, readRecentChoices, type TradeSide } from '#/core/catalogue/recentChoices';
import { useLatest } from '#/core/hooks/useLatest';

/**
 * Reads the choices only when the screen gets the focus, so that the cells never change places under the user's finger.
 */
export function useRecentChoices(side: TradeSide) {
  const isFocused = useIsFocused();
  const latest = useLatest();
  const [choices, setChoices] = useState<RecentGameChoice[]>();

  useEffect(() => {
    if (!isFocused) return;
    const isCurrent = latest.begin();
    readRecentChoices(side).then((stored) => {
      if (stored && isCurrent()) setChoices(stored);
    });
  }, [isFocused, side, latest]);

  return choices;
}
