/**
 * The functions that navigate. The app has one stack, so they act on the container itself. They work from any code,
 * even after the calling screen has gone. They do nothing until the container is ready.
 */
import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { holdsDraft } from '#/core/navigation/drafts';
import { navigationRef } from '#/core/navigation/navigationRef';
import type { RootStackParams, ScreenName, TabName, TabParams } from '#/core/navigation/routes';
import { plannedRoutes } from '#/core/navigation/stackPlan';

type Destinations = RootStackParams & TabParams;

/** The parameters of a route as trailing arguments, optional where the route needs none. */
export type ParamsArgument<Params, Rest extends unknown[] = []> = undefined extends Params
  ? [params?: Params, ...Rest]
  : [params: Params, ...Rest];

/** Tells open routes of one name apart, such as this order's cashier from another's. */
type RouteTest<Params> = (params: Params) => boolean;

/** A screen, by its `navigation` object or by the key of its route. */
export type ScreenHandle = { dispatch(action: NavigationAction): void } | string;

const TAB_NAMES: readonly string[] = ['Home', 'Buy', 'EmptySell', 'Message', 'Mine'] satisfies TabName[];

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** The stack, from "Tabbar" up. */
export function openRoutes() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state ? plannedRoutes(state) : [];
}

/** The route in front; while the tab bar shows, its focused tab. */
export function currentRouteName() {
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
}

/** Remembers the current route. Returns a test of whether the user is still there, to call after an `await`. */
export function markFront() {
  const frontKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
  const marked = frontKey();
  return () => frontKey() === marked;
}

function lastIndexOf<Params>(name: string, matches?: RouteTest<Params>) {
  return openRoutes().findLastIndex(
    (route) => route.name === name && (matches?.(route.params as Params) ?? true),
  );
}

function popToIndex(index: number) {
  const above = openRoutes().length - 1 - index;
  if (above > 0) dispatch(StackActions.pop(above));
}

export function isRouteOpen<Name extends ScreenName>(name: Name, matches?: RouteTest<RootStackParams[Name]>) {
  return lastIndexOf(name, matches) >= 0;
}

/**
 * The index of the open route, or -1 if there is none, or if returning there would close a draft. With `leavesFront`,
 * the current screen may be a draft, since the user is leaving it.
 */
function returnIndexOf<Params>(name: string, matches?: RouteTest<Params>, leavesFront = false) {
  const index = lastIndexOf(name, matches);
  const closed = openRoutes().slice(index + 1, leavesFront ? -1 : undefined);
  return closed.some(holdsDraft) ? -1 : index;
}

/** Goes back to an open route and keeps its parameters. Returns false if there is none, or if a draft lies between. */
export function returnTo<Name extends ScreenName>(name: Name, matches?: RouteTest<RootStackParams[Name]>) {
  const index = returnIndexOf(name, matches, true);
  if (index >= 0) popToIndex(index);
  return index >= 0;
}

/** Goes back one screen if that leads to this route. Returns false if another screen lies there. */
export function returnBelow<Name extends ScreenName>(name: Name, matches: RouteTest<RootStackParams[Name]>) {
  const below = openRoutes().at(-2);
  const isBelow = below?.name === name && matches(below.params as RootStackParams[Name]);
  if (isBelow) goBack();
  return isBelow;
}

/** The index of the last draft, or -1. Ignores the current screen, since the user is leaving it. */
const draftBelow = () => openRoutes().slice(0, -1).findLastIndex(holdsDraft);

/** Closes all screens above the tabs, or only those above the last draft, if there is one. */
export const popToTop = () => popToIndex(Math.max(0, draftBelow()));

/**
 * Goes back to the route if it is open (and passes `matches`) and no draft lies above it. Otherwise adds the route. New
 * parameters replace the old ones. A tab is reached through "Tabbar", which closes every screen.
 */
export function navigateTo<Name extends ScreenName | TabName>(
  name: Name,
  ...[params, matches]: ParamsArgument<Destinations[Name], [matches?: RouteTest<Destinations[Name]>]>
) {
  if (TAB_NAMES.includes(name)) return dispatch(StackActions.popTo('Tabbar', { screen: name, params }));

  const index = returnIndexOf(name, matches);
  if (index < 0) return dispatch(StackActions.push(name, params));
  popToIndex(index);
  if (params) dispatch(CommonActions.navigate(name, params));
}

/** Ends a flow or a link at a tab. If a draft lies below the current screen, goes back to the last draft instead. */
export function endFlowAt<Name extends 'Home' | 'Buy' | 'Mine'>(
  tab: Name,
  ...params: ParamsArgument<Destinations[Name]>
) {
  if (draftBelow() >= 0) popToTop();
  else navigateTo(tab, ...params);
}

/** Always adds a screen. */
export function pushScreen<Name extends ScreenName>(
  name: Name,
  ...[params]: ParamsArgument<RootStackParams[Name]>
) {
  dispatch(StackActions.push(name, params));
}

function dispatchOn(screen: ScreenHandle, action: NavigationAction) {
  if (!navigationRef.isReady()) return;
  // Without a target the stack would act on whatever has come to the top meanwhile.
  const targeted = { ...action, target: navigationRef.getRootState()?.key };
  if (typeof screen !== 'string') screen.dispatch(targeted);
  else if (openRoutes().some(({ key }) => key === screen)) dispatch({ ...targeted, source: screen });
}

/** Replaces exactly this screen, wherever it lies in the stack. Does nothing once it has gone. */
export function replaceScreen<Name extends ScreenName>(
  screen: ScreenHandle,
  name: Name,
  ...[params]: ParamsArgument<RootStackParams[Name]>
) {
  dispatchOn(screen, StackActions.replace(name, params));
}

type Title = string | null | undefined;

/** A `title` among the parameters replaces the one given beside them. */
const titled = (title: Title, params: object | undefined) => ({ title: title || '', ...params });

export function pushTitled<Name extends ScreenName>(
  name: Name,
  title: Title,
  ...[params]: ParamsArgument<RootStackParams[Name]>
) {
  dispatch(StackActions.push(name, titled(title, params)));
}

/** As `pushTitled`, but returns to the route if it is open, and then leaves its parameters alone. */
export function returnOrPush<Name extends ScreenName>(
  name: Name,
  title: Title,
  ...[params, matches]: ParamsArgument<RootStackParams[Name], [matches?: RouteTest<RootStackParams[Name]>]>
) {
  const index = returnIndexOf(name, matches);
  if (index < 0) dispatch(StackActions.push(name, titled(title, params)));
  else popToIndex(index);
}

export function replaceTitled<Name extends ScreenName>(
  screen: ScreenHandle,
  name: Name,
  title: Title,
  ...[params]: ParamsArgument<RootStackParams[Name]>
) {
  dispatchOn(screen, StackActions.replace(name, titled(title, params)));
}

/** Removes exactly this screen from the stack, and keeps those above it. */
export function closeScreen(screen: ScreenHandle) {
  dispatchOn(screen, StackActions.pop());
}

/** As `closeScreen`, for every open screen with one of these names. */
export function closeScreens(...names: ScreenName[]) {
  for (const { key, name } of openRoutes()) if ((names as string[]).includes(name)) closeScreen(key);
}

/** Whether this screen is on top of the stack. */
export const isScreenInFront = (key: string) => openRoutes().at(-1)?.key === key;

/** Closes the screen in front, if there is one above the tab bar. */
export function goBack() {
  if (openRoutes().length > 1) dispatch(StackActions.pop());
}
