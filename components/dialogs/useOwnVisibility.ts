import { useState } from 'react';

/**
 * For a dialog that hides itself before it calls back. Only a change of `visible` shows it again. `opening` counts
 * these changes. Use `opening` as a `key` to reset the dialog's state for each opening.
 */
export function useOwnVisibility(visible: boolean) {
  const [state, setState] = useState({ followed: visible, shown: visible, opening: 0 });
  if (state.followed !== visible) setState({ followed: visible, shown: visible, opening: state.opening + 1 });

  const hide = () => setState((now) => ({ ...now, shown: false }));
  return { shown: state.shown, opening: state.opening, hide };
}
