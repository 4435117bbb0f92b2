/*
 * Builds the root of the component tree: the outer guards, the navigation container, the stack,
 * and the dialogs and toasts drawn over it. The container fills the shared `navigationRef`, and
 * its callbacks tell the rest of the app when navigation is ready and when the open routes change.
 */
import {
  DefaultTheme,
  type NavigationAction,
  NavigationContainer,
  type Theme,
} from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ExitGate } from '#/app/pages/ExitGate';
import { OneRoot } from '#/app/pages/OneRoot';
import { ScreenBoundary } from '#/app/pages/ScreenBoundary';
import { RootOverlays } from '#/app/RootOverlays';
import { RootStack } from '#/app/routes/RootStack';
import { onReady } from '#/app/session/androidDuties';
import { followSession } from '#/app/session/lifecycle';
import { ToastHost } from '#/components/toast/ToastHost';
import { CommonBackGroundColor, CommonTransparent, ThemeColor } from '#/core/constants/colors';
import { goBack, openRoutes } from '#/core/navigation/navigate';
import { navigationRef } from '#/core/navigation/navigationRef';
import { setBackKeyFallback } from '#/core/platform/backKeySource';
import { PhoneBindingPrompt } from '#/screens/home/mine/PhoneBindingPrompt';
import { UpdatePrompt } from '#/screens/home/start-up/UpdatePrompt';

const THEME: Theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: ThemeColor, background: CommonBackGroundColor },
};

/**
 * Runs after every change of the navigation state. With one open route the fallback is cleared;
 * with two or more, it is `goBack`.
 */
const offerBackKeyToStack = () => setBackKeyFallback(openRoutes().length > 1 ? goBack : undefined);

/** Replaces React Navigation's own warning, which would print the action's parameters. */
function warnOfUnhandled({ type }: NavigationAction) {
  if (__DEV__) console.warn(`No navigator handled a ${type} action.`);
}

/**
 * An error boundary catches only what is thrown below it, so the hooks and providers live in
 * `RunningApp` instead of here.
 */
export function App() {
  return (
    <ExitGate>
      <OneRoot>
        {/* Catches errors in the headers and the dialogs, which lie outside every screen's own boundary. */}
        <ScreenBoundary>
          <RunningApp />
        </ScreenBoundary>
      </OneRoot>
    </ExitGate>
  );
}

function RunningApp() {
  // Whatever `followSession` returns goes to React as the cleanup, so keep the arrow without
  // braces. The empty list runs it once per mount.
  useEffect(() => followSession(), []);

  // The prompts sit inside the container, where navigation hooks work. `ToastHost` comes after it,
  // so toasts are drawn on top, but it has no navigation context.
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {/* No `linking`: route parameters carry secrets, and must stay out of the address bar. */}
      <NavigationContainer
        ref={navigationRef}
        theme={THEME}
        documentTitle={{ enabled: false }}
        onReady={onReady}
        onStateChange={offerBackKeyToStack}
        onUnhandledAction={warnOfUnhandled}
      >
        <StatusBar translucent barStyle="dark-content" backgroundColor={CommonTransparent} />
        <RootStack />
        <RootOverlays />
        <PhoneBindingPrompt />
        <UpdatePrompt />
      </NavigationContainer>
      <ToastHost />
    </SafeAreaProvider>
  );
}
