import type { RootStackParams, TabParams } from '#/core/navigation/routes';

/** The parameters of every screen and tab. */
export type RouteParams = Omit<RootStackParams, 'Tabbar'> & TabParams;

export type RouteName = keyof RouteParams;

/** A route and its parameters, as arguments. */
export type Destination<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [name: Name, params?: RouteParams[Name]]
  : [name: Name, params: RouteParams[Name]];

export interface OpenRoute {
  name: string;
  params?: object;
}
