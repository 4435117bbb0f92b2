import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { settle } from '#/testing/time';

export type Role = 'button' | 'checkbox' | 'link' | 'radio' | 'switch' | 'tab';

export const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** Presses a control `times` times in a row, and then lets the answers arrive. */
export async function choose(role: Role, name: string | RegExp, times = 1) {
  const target = screen.getByRole(role, { name });
  for (let count = 0; count < times; count++) fireEvent.press(target);
  await settle();
}

export const press = (name: string | RegExp, times?: number) => choose('button', name, times);

/** Presses a control, always at the same point. So a second press at once is the second half of a double tap. */
export async function tapHere(role: Role, name: string | RegExp) {
  fireEvent.press(screen.getByRole(role, { name }), { nativeEvent: { pageX: 100, pageY: 100 } });
  await settle();
}

/** Presses a control without waiting, for a widget that makes no requests. */
export const tap = (role: Role, name: string | RegExp) => fireEvent.press(screen.getByRole(role, { name }));

/** Presses with all the touch events of a real finger, and then lets the answers arrive. */
export async function touch(name: string | RegExp, role: Role = 'button') {
  await userEvent.press(screen.getByRole(role, { name }));
  await settle();
}

export const fill = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

export function expectTexts(...texts: string[]) {
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
}
