import { useEffect } from 'react';
import type { FocusScopeProps } from './FocusScope';
import { giveFocusBack } from './trail.web';

const NO_BOX = { display: 'contents' };

export function FocusScope({ active, children }: FocusScopeProps) {
  useEffect(() => {
    if (!active) return;
    // A scope inside this one, as a tab is inside the tabs, can follow a moment later.
    const soon = setTimeout(giveFocusBack);
    return () => clearTimeout(soon);
  }, [active]);

  return (
    <div inert={!active} style={NO_BOX}>
      {children}
    </div>
  );
}
