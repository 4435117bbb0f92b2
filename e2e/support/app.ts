import { randomUUID } from 'node:crypto';
import { expect, type Locator, type Page } from '@playwright/test';
import { RefreshTokenKey, SignedInUserKey, TokenKey, UserFirstAgreeKey } from '#/core/constants/storageKeys';
import type { FaceCheck } from '#/core/links/openFaceCheck';
import type { SdkAnswers } from '#/core/platform/sdk/standIns';
import { controlOf } from '#/e2e/support/control';
import { watchPage } from '#/e2e/support/watchPage';
import type { Destination, OpenRoute, RouteName } from '#/testing/routes';
import { faultsIn } from '#/testing/steering';

export interface OpenOptions {
  /** A demo account that is already logged in. */
  account?: string;
  /** Makes the app behave as on this phone. */
  os?: 'android' | 'ios';
  version?: string;
  /** False starts as on the very first launch, before the privacy terms are accepted. */
  consent?: boolean;
  /** What the vendor SDKs' stand-ins answer, from start-up on. */
  sdk?: SdkAnswers;
  /** Further entries of the app's storage. */
  storage?: Record<string, string>;
}

type Name = string | RegExp;
type Role = Parameters<Page['getByRole']>[0];

/** Runs in every page that loads, but fills the storage only once. After a reload, the app finds what it has stored. */
function fillStorageOnce({ origin, stored, mark }: { origin: string; stored: object; mark: string }) {
  if (location.origin !== origin || sessionStorage.getItem(mark)) return;
  sessionStorage.setItem(mark, 'done');
  Object.assign(localStorage, stored);
}

/** The app in a browser, and the sandbox behind it. */
export function driveApp(page: Page, origin: string) {
  const control = controlOf(origin);
  const watch = watchPage(page);
  // The browser reports a connection that an override has cut.
  const expectedErrors = [/net::ERR_CONTENT_LENGTH_MISMATCH/];

  /** Leaves out covered screens and other tabs, which stay in the document. */
  const inFront = (locator: Locator) =>
    locator.and(page.locator(':not([aria-hidden="true"] *)')).filter({ visible: true });

  const role = (kind: Role, name?: Name) => page.getByRole(kind, { name, exact: true });

  const handle = <Result>(operation: string, ...args: unknown[]): Promise<Result> =>
    page.evaluate(`velmora.${operation}(...${JSON.stringify(args)})`);

  const enter = ({ name, params }: OpenRoute) =>
    params ? handle('navigate', name, params) : handle('navigate', name);
  const routes = () => handle<OpenRoute[]>('routes');

  return {
    ...control,
    page,
    origin,
    settle: watch.settle,

    async open({ account, os, version, consent = true, sdk = {}, storage }: OpenOptions = {}) {
      const session = account && (await control.session(account));
      const stored = {
        ...(consent && { [UserFirstAgreeKey]: 'true' }),
        ...(session && {
          [SignedInUserKey]: (await control.account(account)).userName,
          [TokenKey]: session.Token,
          [RefreshTokenKey]: session.RefreshToken,
        }),
        ...storage,
      };
      await page.addInitScript(fillStorageOnce, { origin, stored, mark: randomUUID() });
      await page.addInitScript(`globalThis.velmoraSdkAnswers = ${JSON.stringify(sdk)}`);

      const pose = new URLSearchParams({ ...(os && { os }), ...(version && { version }) });
      await page.goto(`${origin}/app/?${pose}`);
      await page.waitForFunction('globalThis.velmora?.routes().length > 0');
    },

    navigate: <Route extends RouteName>(...[name, params]: Destination<Route>) => enter({ name, params }),
    /** As `navigate`, for a route in a variable, whose parameters were type-checked where it was written. */
    enter,
    signIn: (account: string) => handle('signIn', account),
    emit: (event: string, ...payload: [unknown?]) => handle('emit', event, ...payload),
    setAppState: (state: 'active' | 'background') => handle('setAppState', state),
    /** Opens a link as the system does when another app returns to this one. */
    openLink: (url: string) => handle('openLink', url),
    /** Opens an address as a banner or a menu does. */
    openURL: (url: string) => handle('openURL', url),
    openFaceCheck: (address: string, check: FaceCheck) => handle('openFaceCheck', address, check),
    returnFromPayment: (url: string) => handle('returnFromPayment', url),
    sdk: {
      answer: (answers: SdkAnswers) => handle('sdk.answer', answers),
      raise: (event: string, payload: unknown) => handle('sdk.raise', event, payload),
      calls: (prefix = '') => handle<{ name: string; args: unknown[] }[]>('sdk.calls', prefix),
    },
    /** The phone's back key. */
    back: () => page.keyboard.press('Escape'),

    /** The stack, from "Tabbar" up. */
    routes,
    routeNames: async () => (await routes()).map(({ name }) => name),
    /** Waits until this route is in front, with at least these parameters. */
    expectRoute: (name: RouteName | 'Tabbar', params?: Record<string, unknown>) =>
      expect.poll(async () => (await routes()).at(-1)).toMatchObject({ name, ...(params && { params }) }),

    // These see only the screen in front and its dialogs. A string must match whole.
    role,
    button: (name: Name) => role('button', name),
    tab: (name: Name) => role('tab', name),
    text: (text: Name) => inFront(page.getByText(text, { exact: true })),
    label: (name: Name) => inFront(page.getByLabel(name, { exact: true })),
    /** An input, by its label or its placeholder. */
    field: (name: Name) =>
      inFront(
        page
          .getByLabel(name, { exact: true })
          .or(page.getByPlaceholder(name, { exact: true }))
          .and(page.locator('input, textarea')),
      ),
    /** The page inside the web view. */
    frame: () => inFront(page.locator('iframe')).contentFrame(),
    inFront,

    /** Lets the test pass in spite of errors that it causes on purpose. */
    allowErrors: (pattern: RegExp) => void expectedErrors.push(pattern),

    async faults() {
      const faults = new Set([...watch.errors, ...faultsIn(await control.calls())]);
      return [...faults].filter((fault) => !expectedErrors.some((pattern) => pattern.test(fault)));
    },
  };
}

export type App = ReturnType<typeof driveApp>;
