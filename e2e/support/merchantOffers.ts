import type { App } from '#/e2e/support/app';
import { pick } from '#/e2e/support/pickers';

/** The row with an offer at a price, such as "80.0000万金", in the merchant's list in front. */
export function offerRow(app: App, price: string) {
  const row = app.inFront(app.page.getByTestId(/^offer-/)).filter({ hasText: `1元=${price}` });
  return {
    row,
    text: (text: string) => row.getByText(text, { exact: true }),
    button: (name: string) => row.getByRole('button', { name, exact: true }),
    trusteeship: row.getByRole('switch', { name: '托管' }),
  };
}

export const SERVER = ['电信一区', '剑啸九天'];

/** Chooses, in the form of a new offer, the goods type and the server of the flagship game. */
export async function pickGoods(app: App, ...choices: string[]) {
  await app.button(/^游戏区服/).click();
  await pick(app, '网络游戏', '苍穹剑歌', ...choices);
  await app.button('确定').click();
}

export async function fillIn(app: App, values: Record<string, string>) {
  for (const [label, value] of Object.entries(values)) await app.field(label).fill(value);
}
