/** The dialogs of logins that start outside any screen, drawn above the whole stack. */
export function RootOverlays() {
  return null;
}
