/** Focusing a field again would start to edit it, and raise a touch screen's keyboard. */
const NOT_RETURNED_TO = 'input, textarea, iframe, [tabindex="-1"]';

/** The controls that have had the focus, the latest first. */
let trail: HTMLElement[] = [];

/** Also for a control that was pressed without having the focus. */
export function leaveTrail(control: HTMLElement) {
  trail = [control, ...trail.filter((each) => each.isConnected && each !== control)];
}

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement && !target.matches(NOT_RETURNED_TO)) leaveTrail(target);
});

export const lastFocused = () => trail[0];

/** The nearest field to a button that is off and marked with `leadsOn`, or else the control itself. */
function goalOf(control: HTMLElement) {
  if (!control.matches('[data-leads-on]:disabled')) return control;
  for (let part = control.parentElement; part; part = part.parentElement) {
    const field = part.querySelector<HTMLElement>('input:not([readonly])');
    if (field) return field;
  }
  return control;
}

/** When the focus has gone with a dialog or a screen, gives it to the latest control that will take it. */
export function giveFocusBack() {
  trail = trail.filter((each) => each.isConnected);
  if (!document.hasFocus()) return;
  for (const control of trail) {
    if (document.activeElement !== document.body) return;
    // A button at work takes no focus, and asks for it itself when it is done.
    if (control.matches('[aria-busy="true"]:not([inert] *)')) return;
    const goal = goalOf(control);
    goal.focus({ preventScroll: true });
    // A field holds what is out of date, and often as much as it can take.
    if (goal !== control && goal instanceof HTMLInputElement) goal.select();
  }
}
