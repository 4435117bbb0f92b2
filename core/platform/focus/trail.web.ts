/**
 * These don't get the focus back. Focusing a field again would start to edit it, and raise a touch screen's keyboard.
 */
const NOT_RETURNED_TO = 'input, textarea, iframe, [tabindex="-1"]';

/** The controls that have had the focus, the latest first. */
let trail: HTMLElement[] = [];

/** Records a control as the latest. Call it also for one that was pressed without the focus. */
export function recordFocus(control: HTMLElement) {
  trail = [control, ...trail.filter((each) => each.isConnected && each !== control)];
}

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement && !target.matches(NOT_RETURNED_TO)) recordFocus(target);
});

export const lastFocused = () => trail[0];

/** For a disabled button marked with `leadsOn`, the nearest field. Otherwise the control itself. */
function goalOf(control: HTMLElement) {
  if (!control.matches('[data-leads-on]:disabled')) return control;
  for (let part = control.parentElement; part; part = part.parentElement) {
    const field = part.querySelector<HTMLElement>('input:not([readonly])');
    if (field) return field;
  }
  return control;
}

/** Call when a dialog or a screen has closed with the focus in it. Focuses the latest control that can take it. */
export function returnFocus() {
  trail = trail.filter((each) => each.isConnected);
  if (!document.hasFocus()) return;
  for (const control of trail) {
    if (document.activeElement !== document.body) return;
    // A busy button can't take the focus. It takes the focus itself when it is done.
    if (control.matches('[aria-busy="true"]:not([inert] *)')) return;
    const goal = goalOf(control);
    goal.focus({ preventScroll: true });
    // Select the old text: it is outdated, and often as long as the field allows.
    if (goal !== control && goal instanceof HTMLInputElement) goal.select();
  }
}
