import { useEffect } from 'react';
import { giveFocusBack } from './trail.web';

export function useFocusAfterwards(isBusy: boolean) {
  useEffect(() => (isBusy ? giveFocusBack : undefined), [isBusy]);
}
