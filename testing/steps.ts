import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { settle } from '#/testing/time';

export type Role = 'button' | 'checkbox' | 'link' | 'radio' | 'switch' | 'tab';

export const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** Presses a button so many times in a row, and then lets the answers arrive. */
export async function press(name: string | RegExp, times = 1) {
  const target = button(name);
  for (let count = 0; count < times; count++) fireEvent.press(target);
  await settle();
}

/** Presses a control and waits for nothing, for a widget that asks no service. */
export const tap = (role: Role, name: string | RegExp) => fireEvent.press(screen.getByRole(role, { name }));

/** Presses with all the touch events of a real finger, and then lets the answers arrive. */
export async function touch(name: string | RegExp, role: Role = 'button') {
  await userEvent.press(screen.getByRole(role, { name }));
  await settle();
}

export const fill = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

export async function choose(role: Role, name: string | RegExp) {
  tap(role, name);
  await settle();
}

export function expectTexts(...texts: string[]) {
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
}
