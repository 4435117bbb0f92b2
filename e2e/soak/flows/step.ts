import type { Locator } from '@playwright/test';
import { cashierApi } from '#/core/api/newpay/cashier';
import type { Endpoint } from '#/core/api/service';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { press } from '#/e2e/support/ordering';

type Move = (app: App) => Promise<unknown>;

/** One press by the user, and what it leads to. */
export interface Step {
  name: string;
  /** Opens the app where the step begins, without the steps before it. */
  shortcut?: Move;
  /** What the user does before the press, and again before each further try. */
  prepare?: Move;
  /** The control that is pressed, or a function that does more than press one. */
  press: { control: (app: App) => Locator } | { move: Move };
  /** What shows once the step has succeeded. */
  goal: (app: App) => Locator;
  /** The request that does the step's action: it must succeed once, and before the goal shows. */
  action?: Endpoint;
  /** If the action must not be done twice: the button that would repeat it. */
  startsOver?: (app: App) => Locator;
  /**
   * Set if the action makes a bill. `change` is how a returning user changes the form. `due` is the amount due then.
   */
  correction?: { change: Move; due: string };
  /** How the user gets to the goal when the action is done and only what follows it has failed. */
  detour?: Move;
}

export const inChat = (app: App, text: string | RegExp) =>
  app.role('log', '聊天记录').getByText(text, { exact: true });

export const asBuyer = (app: App) => app.open({ account: 'buyer' });

/** The button that orders, on every confirmation. After a lost answer it is the one in the warning. */
export const orderButton = (app: App) =>
  inDialog(app, '重新提交')
    .or(app.button(/^确认订单/))
    .last();

/** Every demo account has the same pay password. */
export async function typePayPassword(app: App) {
  await app.field('支付密码').fill((await app.account('buyer')).payPassword);
}

/** The steps from the open cashier on, when the user pays with diamonds. */
export const paying = (name: string, after: Pick<Step, 'goal' | 'detour'>): Step[] => [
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
    action: cashierApi.submit,
    startsOver: (app) => app.button('立即支付'),
    ...after,
  },
];
