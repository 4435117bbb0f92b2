import { useEffect } from 'react';
import type { FocusScopeProps } from './FocusScope';
import { returnFocus } from './trail.web';

const NO_BOX = { display: 'contents' };

export function FocusScope({ active, children }: FocusScopeProps) {
  useEffect(() => {
    if (!active) return;
    // Wait, as a scope inside this one, such as a tab, can become active a moment later.
    const soon = setTimeout(returnFocus);
    return () => clearTimeout(soon);
  }, [active]);

  return (
    <div inert={!active} style={NO_BOX}>
      {children}
    </div>
  );
}
