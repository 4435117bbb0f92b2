import type { Locator } from '@playwright/test';
import { cashierApi } from '#/core/api/newpay/cashier';
import type { Endpoint } from '#/core/api/service';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { press } from '#/e2e/support/ordering';

type Move = (app: App) => Promise<unknown>;

/** One press of the user's, and where it leads. */
export interface Leg {
  name: string;
  /** Reaches the leg's start without the legs before it. */
  shortcut?: Move;
  /** What happens before the press. It may be repeated. */
  prepare?: Move;
  /** The control that is pressed, or a move that is no plain press. */
  press: { control: (app: App) => Locator } | { move: Move };
  /** What shows once the leg has got through. */
  goal: (app: App) => Locator;
  /** The request that does the leg's deed: it must succeed once, and before the goal shows. */
  deed?: Endpoint;
  /** When a second deed would do harm: the button that would start it over. */
  startsOver?: (app: App) => Locator;
  /** When the deed makes a bill: how a user who comes back changes their mind, and what must be paid then. */
  correction?: { change: Move; due: string };
  /** How the user gets to the goal when the deed is done and only what follows it has failed. */
  detour?: Move;
}

export const inChat = (app: App, text: string | RegExp) =>
  app.role('log', '聊天记录').getByText(text, { exact: true });

export const asBuyer = (app: App) => app.open({ account: 'buyer' });

/** Of every confirmation. After a lost answer it warns first. */
export const orderButton = (app: App) =>
  inDialog(app, '重新提交')
    .or(app.button(/^确认订单/))
    .last();

/** Every demo account has the same. */
export async function typePayPassword(app: App) {
  await app.field('支付密码').fill((await app.account('buyer')).payPassword);
}

/** From the open cashier on: the user pays from funds of their own. */
export const paying = (name: string, after: Pick<Leg, 'goal' | 'detour'>): Leg[] => [
  {
    name: `choose to ${name}`,
    press: { control: (app) => app.button('立即支付') },
    goal: (app) => app.field('支付密码'),
  },
  {
    name,
    async prepare(app) {
      if (await app.field('支付密码').isHidden()) await press(app, '立即支付');
      await typePayPassword(app);
    },
    press: { control: (app) => app.button('确定') },
    deed: cashierApi.submit,
    startsOver: (app) => app.button('立即支付'),
    ...after,
  },
];
