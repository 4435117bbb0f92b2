import { useState } from 'react';

/**
 * For a dialog that hides itself before it calls back, and so follows only changes of `visible`.
 * `opening` counts them: as a `key`, it makes every opening start afresh.
 */
export function useOwnVisibility(visible: boolean) {
  const [state, setState] = useState({ followed: visible, shown: visible, opening: 0 });
  if (state.followed !== visible) setState({ followed: visible, shown: visible, opening: state.opening + 1 });

  const hide = () => setState((now) => ({ ...now, shown: false }));
  return { shown: state.shown, opening: state.opening, hide };
}
