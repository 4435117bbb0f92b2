import { isComposing } from '#/core/platform/keyboard';
import { recordFocus } from './trail.web';

/** The roles that each key should press, and that react-native-web leaves out. */
const PRESSES: Record<string, string[]> = {
  ' ': ['checkbox', 'radio', 'switch', 'tab', 'menuitem', 'option'],
  Enter: ['link'],
};

const STEPS: Record<string, -1 | 1> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

/** The nearest button that a field's page, dialog or search bar has marked with `submits`. */
function submitButtonOf(field: HTMLElement) {
  for (let part = field.parentElement; part; part = part.parentElement) {
    const button = part.querySelector<HTMLElement>('[data-submits]:not([inert] *)');
    if (button || part.matches('[role="dialog"], [role="search"]')) return button;
  }
  return null;
}

function controlFor(event: KeyboardEvent) {
  const { key, target } = event;
  if (!(target instanceof HTMLElement)) return null;
  if (key === 'Enter' && target instanceof HTMLInputElement)
    return isComposing(event) ? null : submitButtonOf(target);
  return PRESSES[key]?.includes(target.getAttribute('role') ?? '') ? target : null;
}

/** The choice before or after the focused one. Skips a wheel's choices, since the arrow keys turn the wheel. */
function nextChoice({ key, target }: KeyboardEvent) {
  const step = STEPS[key];
  if (!step || !(target instanceof HTMLElement) || !target.matches('[role="radio"]')) return undefined;
  for (let part = target.parentElement; part; part = part.parentElement) {
    const choices = [...part.querySelectorAll<HTMLElement>('[role="radio"][tabindex="0"]:not([inert] *)')];
    if (choices.length > 1) return choices.at((choices.indexOf(target) + step) % choices.length);
    if (part.matches('[role="radiogroup"]')) return undefined;
  }
  return undefined;
}

function press(event: KeyboardEvent) {
  // With these keys held, the key belongs to the browser: Alt and an arrow go back.
  if (event.altKey || event.ctrlKey || event.metaKey) return;
  // Ignore a held key. A browser repeats the press while the key is held, and by then the button may be the next row's.
  if (event.repeat && event.key === 'Enter' && !(event.target instanceof HTMLTextAreaElement))
    return event.preventDefault();
  const choice = nextChoice(event);
  if (choice) {
    event.preventDefault();
    // Only Space chooses, since many choices open the next step at once.
    return choice.focus();
  }
  const control = controlFor(event);
  if (!control) return;
  // Space would scroll the page, and Enter take the focus from a field that may have to be corrected.
  event.preventDefault();
  if (event.repeat) return;
  recordFocus(control);
  control.click();
}

export function listenToPressKeys() {
  // Controls stop their key events from bubbling.
  document.addEventListener('keydown', press, { capture: true });
}
