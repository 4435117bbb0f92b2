import type { App, OpenOptions } from '#/e2e/support/app';
import type { RouteName, RouteParams } from '#/testing/routes';

interface Visit<Name extends RouteName> extends OpenOptions {
  route: Name;
  /** Tells several stops at one route apart: "empty", "cancel-dialog". */
  variant?: string;
  /** Runs before the app opens: overrides and acts. */
  before?(app: App): Promise<unknown>;
  /** Runs once the screen has loaded: open a dialog, scroll, type. */
  steps?(app: App): Promise<unknown>;
  /** A text that must be in the picture. */
  shows?: string | RegExp;
}

/** The parameters, or a function if they depend on the open app, such as the id of an order that an act creates. */
type Params<Name extends RouteName> = RouteParams[Name] | ((app: App) => Promise<RouteParams[Name]>);

/** One screenshot of the tour. Each file of `stops/` exports a list of them as `stops`. */
export type Stop = {
  [Name in RouteName]: Visit<Name> &
    (undefined extends RouteParams[Name] ? { params?: Params<Name> } : { params: Params<Name> });
}[RouteName];

/** The `steps` of a stop that only presses a button. */
export const pressing = (name: string | RegExp) => (app: App) => app.button(name).click();
