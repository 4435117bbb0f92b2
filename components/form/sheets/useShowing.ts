import { useState } from 'react';

/**
 * Returns a sheet's own copy of `visible`, and a key that changes each time the sheet opens, even if it reopens at
 * once.
 */
export function useShowing(given: boolean, onHiddeModal?: () => void) {
  const [state, setState] = useState({ given, visible: given, key: 0 });
  if (state.given !== given) setState({ given, visible: given, key: state.key + Number(given) });

  function hide() {
    setState((now) => ({ ...now, visible: false }));
    onHiddeModal?.();
  }

  return { visible: state.visible, key: state.key, hide };
}
