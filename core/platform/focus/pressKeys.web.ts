/** The roles that each key should press, and that react-native-web leaves out. */
const PRESSES: Record<string, string[]> = {
  ' ': ['checkbox', 'radio', 'switch', 'tab', 'menuitem', 'option'],
  Enter: ['link'],
};

function press(event: KeyboardEvent) {
  const { key, target, repeat } = event;
  if (!(target instanceof HTMLElement) || !PRESSES[key]?.includes(target.getAttribute('role') ?? '')) return;
  // Space would scroll the page.
  event.preventDefault();
  if (!repeat) target.click();
}

export function listenToPressKeys() {
  // Controls stop their key events from bubbling.
  document.addEventListener('keydown', press, { capture: true });
}
