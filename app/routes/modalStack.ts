import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import { optionsNamed } from '#/app/routes/optionSets';
import { ROUTE_TABLE, type RouteRow } from '#/app/routes/routeTable';
import type { RootStackParams } from '#/core/navigation/routes';
import { type Planned, plannedRoutes } from '#/core/navigation/stackPlan';

type StackState = StackNavigationState<RootStackParams>;
type StackRoute = StackState['routes'][number];
type PlannedState = StackState & Planned<StackRoute>;

const isModalRow = ([, ...sets]: RouteRow) => (optionsNamed(sets).presentation ?? 'card') !== 'card';

const MODALS = Object.values(ROUTE_TABLE).flatMap((area) =>
  Object.entries<RouteRow>(area).flatMap(([name, row]) => (isModalRow(row) ? name : [])),
);

/** Whether one of these routes is a modal. iOS draws cards below all modals, so only a modal can open above one. */
export const hasModal = (routes: readonly StackRoute[]) => routes.some(({ name }) => MODALS.includes(name));

const holds = (routes: readonly StackRoute[], { key }: StackRoute) => routes.some((each) => each.key === key);

/**
 * Returns the wanted routes that can be mounted now, given the `mounted` ones. iOS presents each modal from the one
 * below it, so only the topmost can be added or removed. Removing a lower one would close those above it too. So until
 * the modals above it have closed, a closed modal stays mounted, and a new one waits.
 */
function mountable(mounted: readonly StackRoute[], wanted: readonly StackRoute[]) {
  const highestKept = wanted.findLastIndex((route) => holds(mounted, route));
  const routes: StackRoute[] = [];
  let passed = 0;

  wanted.forEach((route, index) => {
    const place = mounted.findIndex(({ key }) => key === route.key);
    const isNew = place < 0;
    if (isNew && index < highestKept && hasModal([...routes, route])) return;
    if (!isNew) {
      const closed = mounted.slice(passed, place);
      routes.push(...closed.filter((_, nth) => hasModal(mounted.slice(0, passed + nth + 1))));
      passed = place + 1;
    }
    routes.push(route);
  });
  return routes;
}

/** Lets the app change its stack freely on iOS too: what iOS cannot show yet waits in `plan`. */
export const presentInOrder = <Action extends NavigationAction>(
  original: Router<StackState, Action>,
): Partial<Router<StackState, Action>> => ({
  getStateForAction(state: PlannedState, action, options) {
    const planned = plannedRoutes(state);
    const next = original.getStateForAction(
      { ...state, routes: planned, index: planned.length - 1 },
      action,
      options,
    );
    if (next?.stale !== false) return next;

    const wanted = next.routes;
    const routes = mountable(state.routes, wanted);
    const isDone = routes.length === wanted.length && routes.every((route, index) => route === wanted[index]);
    const plan = isDone ? undefined : wanted.map((route) => (routes.includes(route) ? route.key : route));
    return { ...next, routes, index: routes.length - 1, plan };
  },
});
