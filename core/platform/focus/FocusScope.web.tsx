import { useEffect } from 'react';
import type { FocusScopeProps } from './FocusScope';
import { giveFocusBack } from './trail.web';

const NO_BOX = { display: 'contents' };

export function FocusScope({ active, children }: FocusScopeProps) {
  useEffect(() => {
    if (active) giveFocusBack();
  }, [active]);

  return (
    <div inert={!active} style={NO_BOX}>
      {children}
    </div>
  );
}
