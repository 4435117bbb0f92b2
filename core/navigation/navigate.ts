/**
 * The verbs of navigation. The app has one stack, so they act on the container itself: they work
 * from any code, also after the calling screen has gone, and do nothing until the container is ready.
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

/** Tells whether an open route is the one meant: not any cashier, but this order's. */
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

/** Notes the route in front, and gives the test of whether the user is still there when an answer comes. */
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
 * The place of an open route that the user can be led back to. None where that would close a draft, of which they know
 * nothing by then. The screen in front may be what they are leaving.
 */
function wayBackTo<Params>(name: string, matches?: RouteTest<Params>, leavesFront = false) {
  const index = lastIndexOf(name, matches);
  const closed = openRoutes().slice(index + 1, leavesFront ? -1 : undefined);
  return closed.some(holdsDraft) ? -1 : index;
}

/**
 * Leaves the screen in front for an open route, whose parameters stay as they are. False when there is none, or when a
 * draft lies between.
 */
export function returnTo<Name extends ScreenName>(name: Name, matches?: RouteTest<RootStackParams[Name]>) {
  const index = wayBackTo(name, matches, true);
  if (index >= 0) popToIndex(index);
  return index >= 0;
}

/** Goes back one screen when that leads to this route. False when something else lies there. */
export function returnBelow<Name extends ScreenName>(name: Name, matches: RouteTest<RootStackParams[Name]>) {
  const below = openRoutes().at(-2);
  const isBelow = below?.name === name && matches(below.params as RootStackParams[Name]);
  if (isBelow) goBack();
  return isBelow;
}

/** The place of the last draft below the screen in front, which is what the user is leaving. */
const draftBelow = () => openRoutes().slice(0, -1).findLastIndex(holdsDraft);

/** Leaves all screens for the tabs, or those above the last draft for that. */
export const popToTop = () => popToIndex(Math.max(0, draftBelow()));

/**
 * Goes back to the route when it is open (and passes `matches`), and otherwise, or when that would close a draft, adds it.
 * Parameters, when given, replace those it had. A tab is reached through "Tabbar", which closes every screen.
 */
export function navigateTo<Name extends ScreenName | TabName>(
  name: Name,
  ...[params, matches]: ParamsArgument<Destinations[Name], [matches?: RouteTest<Destinations[Name]>]>
) {
  if (TAB_NAMES.includes(name)) return dispatch(StackActions.popTo('Tabbar', { screen: name, params }));

  const index = wayBackTo(name, matches);
  if (index < 0) return dispatch(StackActions.push(name, params));
  popToIndex(index);
  if (params) dispatch(CommonActions.navigate(name, params));
}

/** For a road, or a link, that ends at a tab. Begun above a draft, it ends there instead. */
export function endRoadAt<Name extends 'Home' | 'Buy' | 'Mine'>(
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

/** Swaps that very screen for another, wherever it lies in the stack. Nothing happens once it has gone. */
export function replaceScreen<Name extends ScreenName>(
  screen: ScreenHandle,
  name: Name,
  ...[params]: ParamsArgument<RootStackParams[Name]>
) {
  dispatchOn(screen, StackActions.replace(name, params));
}

type Title = string | null | undefined;

/** A title among the parameters wins. */
const titled = (title: Title, params: object | undefined) => ({ title: title || '', ...params });

export function pushTitled<Name extends ScreenName>(
  name: Name,
  title: Title,
  ...[params]: ParamsArgument<RootStackParams[Name]>
) {
  dispatch(StackActions.push(name, titled(title, params)));
}

/** The same, but leaves the parameters of an open route alone. */
export function returnOrPush<Name extends ScreenName>(
  name: Name,
  title: Title,
  ...[params, matches]: ParamsArgument<RootStackParams[Name], [matches?: RouteTest<RootStackParams[Name]>]>
) {
  const index = wayBackTo(name, matches);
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

/** Takes that very screen out of the stack and leaves those above it. */
export function closeScreen(screen: ScreenHandle) {
  dispatchOn(screen, StackActions.pop());
}

/** The same for every screen of these names. */
export function closeScreens(...names: ScreenName[]) {
  for (const { key, name } of openRoutes()) if ((names as string[]).includes(name)) closeScreen(key);
}

/** Whether nothing has been opened above that very screen. */
export const isScreenInFront = (key: string) => openRoutes().at(-1)?.key === key;

/** Closes the screen in front, if there is one above the tab bar. */
export function goBack() {
  if (openRoutes().length > 1) dispatch(StackActions.pop());
}
