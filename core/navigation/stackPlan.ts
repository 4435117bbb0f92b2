/**
 * The routes that the stack is to have, lowest first, while iOS can't show them yet. A string is the key of a mounted
 * route; a whole route is still to be mounted. A mounted route that is missing here has been closed.
 */
export interface Planned<Route> {
  plan?: readonly (string | Route)[];
}

/** The routes that the stack is to have, mounted or not. */
export function plannedRoutes<Route extends { key: string }>({
  routes,
  plan,
}: { routes: Route[] } & Planned<Route>): Route[] {
  if (!plan) return routes;
  return plan.flatMap((entry) =>
    typeof entry === 'string' ? routes.filter(({ key }) => key === entry) : [entry],
  );
}
