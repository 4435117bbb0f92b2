/**
 * What the stack is to hold, lowest first, while iOS cannot show it yet: the keys of mounted routes, and routes that wait.
 * A mounted route that is missing here has been closed.
 */
export interface Planned<Route> {
  plan?: readonly (string | Route)[];
}

/** The stack as the app means it. */
export function plannedRoutes<Route extends { key: string }>({
  routes,
  plan,
}: { routes: Route[] } & Planned<Route>): Route[] {
  if (!plan) return routes;
  return plan.flatMap((entry) =>
    typeof entry === 'string' ? routes.filter(({ key }) => key === entry) : [entry],
  );
}
