import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render as renderBare } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '#/components/dialogs/DialogHost';
import { ToastHost } from '#/components/toast/ToastHost';
import '#/testing/sandbox';

const Stack = createNativeStackNavigator();

function Stage({ children }: { children: ReactNode }) {
  return (
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Stage">{() => <DialogHost>{children}</DialogHost>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
      <ToastHost />
    </SafeAreaProvider>
  );
}

/** Draws a single widget on an empty screen, with toasts and the sandbox. To see where it leads, use `renderApp`. */
export const render = (widget: ReactElement) => renderBare(widget, { wrapper: Stage });
