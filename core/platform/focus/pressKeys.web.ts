/** The roles that each key should press, and that react-native-web leaves out. */
const PRESSES: Record<string, string[]> = {
  ' ': ['checkbox', 'radio', 'switch', 'tab', 'menuitem', 'option'],
  Enter: ['link'],
};

/** The nearest button that a field's page or dialog has marked with `submits`. */
function submitButtonOf(field: HTMLElement) {
  for (let part = field.parentElement; part; part = part.parentElement) {
    const button = part.querySelector<HTMLElement>('[data-submits]:not([inert] *)');
    if (button || part.getAttribute('role') === 'dialog') return button;
  }
  return null;
}

function controlFor({ key, target, isComposing }: KeyboardEvent) {
  if (!(target instanceof HTMLElement)) return null;
  if (key === 'Enter' && target instanceof HTMLInputElement)
    return isComposing ? null : submitButtonOf(target);
  return PRESSES[key]?.includes(target.getAttribute('role') ?? '') ? target : null;
}

function press(event: KeyboardEvent) {
  const control = controlFor(event);
  if (!control) return;
  // Space would scroll the page, and Enter take the focus from a field that may have to be corrected.
  event.preventDefault();
  if (!event.repeat) control.click();
}

export function listenToPressKeys() {
  // Controls stop their key events from bubbling.
  document.addEventListener('keydown', press, { capture: true });
}
