import { act, render, waitFor } from '@testing-library/react-native';
import { App } from '#/app/App';
import { startUp } from '#/app/startup/startUp';
import { UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { currentRouteName, navigateTo, openRoutes } from '#/core/navigation/navigate';
import { navigationRef } from '#/core/navigation/navigationRef';
import { storage } from '#/core/platform/storage';
import type { Destination, OpenRoute, RouteName, RouteParams } from '#/testing/routes';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

interface Options<Name extends RouteName> {
  /** A demo account that is already logged in. */
  account?: string;
  /** Opened above the tab bar. */
  route?: Name;
  params?: RouteParams[Name];
  /** False starts as on the very first launch, before the privacy terms are accepted. */
  consent?: boolean;
  /** Further entries of the app's storage. */
  storage?: Record<string, string>;
}

/** Goes to a route as any screen would, and waits for what it loads. */
async function open(name: RouteName, params?: object) {
  act(() => navigateTo(name, params));
  await settle();
}

const app = {
  navigate: <Name extends RouteName>(...[name, params]: Destination<Name>) => open(name, params),

  /** The stack, from "Tabbar" up. */
  routes: (): OpenRoute[] => openRoutes().map(({ name, params }) => ({ name, params })),
  routeNames: () => openRoutes().map(({ name }) => name),

  /** Waits until this screen or tab is in front, with at least these parameters. */
  expectRoute: (name: RouteName, params?: Record<string, unknown>) =>
    waitFor(() => {
      expect(currentRouteName()).toBe(name);
      if (params) expect(navigationRef.getCurrentRoute()?.params).toMatchObject(params);
    }),
};

/**
 * Starts the whole app against the sandbox, and waits until the first answers are drawn. Use `sandbox.override`,
 * `sandbox.world` or `jest.useFakeTimers()` before this call.
 */
export async function renderApp<Name extends RouteName>(options: Options<Name> = {}) {
  const { account, route, params, consent = true } = options;
  const stored = { ...(consent && { [UserFirstAgreeKey]: 'true' }), ...options.storage };
  for (const [key, value] of Object.entries(stored)) await storage.set(key, value);
  if (account) await sandbox.signIn(account);

  startUp();
  render(<App />);
  await settle();
  if (route) await open(route, params);
  return app;
}
